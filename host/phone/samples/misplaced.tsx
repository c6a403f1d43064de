import { useRef, useState } from 'react';
import { FlatList, ScrollView, Text, TextInput, View } from 'react-native';

// Layouts with texts that can't be read, or that a phone draws differently than a browser. Also samples for measured
// positions.

const fromSideToSide = { position: 'absolute', left: 0, right: 0 } as const;

/** `flex: 1` shares out the free width, but a row inside a row has none. */
export const TextWithoutWidth = () => (
  <View style={{ flexDirection: 'row' }}>
    <View style={{ flexDirection: 'row' }}>
      <Text>金额</Text>
      <Text style={{ flex: 1 }}>¥12.00</Text>
    </View>
  </View>
);

export const InputWithoutWidth = () => (
  <View style={{ flexDirection: 'row' }}>
    <View style={{ flexDirection: 'row' }}>
      <TextInput placeholder="改价" style={{ flex: 1, padding: 0 }} />
    </View>
  </View>
);

/** On a phone `flex: 1` sets the basis to 0, even beside `flexBasis: 'auto'`. */
export const IgnoredFlexBasis = () => (
  <View style={{ flexDirection: 'row' }}>
    <View style={{ flex: 1, flexGrow: 0, flexBasis: 'auto' }}>
      <Text>姓名</Text>
    </View>
    <Text>李佳敏</Text>
  </View>
);

/** On a phone the width of the absolute view is a percentage of the width inside the padding. */
export const WidthWithoutPadding = () => (
  <View style={{ height: 100, paddingHorizontal: 16 }}>
    <View style={{ ...fromSideToSide, width: '100%', height: 50 }} />
    <Text>公告</Text>
  </View>
);

export const CutText = () => (
  <Text numberOfLines={1} style={{ width: 40 }}>
    禾贝文新店
  </Text>
);

export const CutByBox = () => (
  <View style={{ height: 20, overflow: 'hidden' }}>
    <Text style={{ marginTop: 12 }}>合计</Text>
  </View>
);

export const OutsideTheScreen = () => (
  <View style={{ flexDirection: 'row' }}>
    <View style={{ width: 380 }} />
    <Text>删除</Text>
  </View>
);

export const OverlappingText = () => (
  <View>
    <Text>应收</Text>
    <Text style={{ ...fromSideToSide, top: 4 }}>实收</Text>
  </View>
);

/**
 * A layout without faults: a long text may be shortened, rows may lie beyond the edge or under a bar, and a transform
 * may bring a view onto the screen.
 */
export const WellPlaced = () => (
  <View style={{ flex: 1 }}>
    <Text numberOfLines={1} style={{ width: 200 }}>
      晨芽较大婴儿配方奶粉二段八百克装，两罐九折，三罐八五折
    </Text>
    <View>
      <FlatList
        horizontal
        data={['昨天', '今天', '明天']}
        renderItem={({ item }) => <Text style={{ width: 300 }}>{item}</Text>}
      />
    </View>
    <FlatList
      data={[...Array(60).keys()]}
      renderItem={({ item }) => <Text style={{ padding: 10 }}>{`第${item}行`}</Text>}
    />
    <View style={{ ...fromSideToSide, bottom: 0, backgroundColor: 'white' }}>
      <Text style={{ padding: 10 }}>保存</Text>
    </View>
    <View style={{ ...fromSideToSide, top: -200, transform: [{ translateY: 300 }] }}>
      <View style={{ alignSelf: 'flex-end', backgroundColor: 'white' }}>
        <Text>新消息</Text>
      </View>
    </View>
  </View>
);

/** Grows after it has received its position. */
export function Measured() {
  const box = useRef<View>(null);
  const [reports, setReports] = useState<string[]>([]);
  const report = (...place: unknown[]) => setReports((before) => [...before, place.join(' ')]);
  return (
    <View style={{ paddingTop: 20, paddingLeft: 30 }}>
      <View
        ref={box}
        onLayout={({ nativeEvent: { layout } }) => {
          report('layout', layout.x, layout.y, layout.width, layout.height);
          box.current?.measureInWindow((...place) => report('window', ...place));
        }}
        style={{ marginTop: 5, width: '50%', height: reports.length < 2 ? 40 : 50 }}
      />
      <Text>{reports.join(', ')}</Text>
    </View>
  );
}

/** Shows where it was touched, on the screen and in its own box. */
export function Touched() {
  const [place, setPlace] = useState('untouched');
  return (
    <Text
      onPress={({ nativeEvent: { pageX, pageY, locationX, locationY } }) =>
        setPlace([pageX, pageY, locationX, locationY].join(' '))
      }
      style={{ width: 80, height: 40, marginTop: 20, marginLeft: 30 }}
    >
      {place}
    </Text>
  );
}

/** Scrolls by 120 points, and shows the new position of its second row. */
export function Scrolled() {
  const list = useRef<ScrollView>(null);
  const row = useRef<View>(null);
  const [position, setPosition] = useState('');
  return (
    <View>
      <ScrollView
        ref={list}
        style={{ height: 100 }}
        onLayout={() => list.current?.scrollTo({ y: 120 })}
        onScroll={({ nativeEvent }) =>
          row.current?.measureInWindow((_x, y) =>
            setPosition(`${nativeEvent.contentOffset.y} ${y}`),
          )
        }
      >
        <View style={{ height: 150 }} />
        <View ref={row} style={{ height: 300 }} />
      </ScrollView>
      <Text>{position}</Text>
    </View>
  );
}
