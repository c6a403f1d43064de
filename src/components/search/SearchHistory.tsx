/*
 * Shows saved keywords as buttons whose press either searches or removes, depending on the edit
 * mode. The list itself lives in the store: the component dispatches actions and waits for new
 * `data`. It asks for the history when it is mounted, and removing everything first goes through a
 * confirmation popup.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SvgIcon } from '../icon/SvgIcon';
import { AlertPopup, type AlertPopupRef } from '../popups/AlertPopup';
import { Text } from '../text/Text';
import { SearchHistoryActions } from './search_history';

/**
 * The keywords serve as React keys, so `data` must not hold the same one twice.
 */
export interface SearchHistoryProps {
  /** Name of the search history. */
  namespace?: string;
  /** The keywords, newest first. */
  data?: string[];
  /** The dispatch of the store that keeps the history. */
  dispatch: (action: { type: string }) => unknown;
  /**
   * Not called in edit mode. Without it, a pressed keyword is still saved again.
   */
  onSearch?: (keyword: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The latest keywords, to search again or to remove. */
export function SearchHistory({
  namespace,
  data = [],
  dispatch,
  onSearch,
  style,
}: SearchHistoryProps) {
  const [isEditing, setEditing] = useState(false);
  const alert = useRef<AlertPopupRef>(null);
  // Loads again when the namespace changes. In `SearchDataView` this component is mounted each
  // time the history opens, so it also loads then.
  useEffect(() => {
    dispatch(SearchHistoryActions.loadSearchHistory({ namespace }));
  }, [dispatch, namespace]);

  // Setting state while drawing makes React draw again at once, and the condition is false by
  // then, so it doesn't loop. Without this line, removing the last keyword would keep the edit
  // mode on, and a press on the next saved keyword would remove it instead of searching.
  if (isEditing && data.length === 0) setEditing(false);

  // With `奶粉` and `尿布` listed, a press on `奶粉` in edit mode dispatches its removal and returns.
  // Otherwise it searches for `奶粉` and then saves it again.
  const pressKeyword = (value: string) => {
    if (isEditing) {
      dispatch(SearchHistoryActions.removeSearchHistory({ namespace, value }));
      return;
    }
    onSearch?.(value);
    // Saving the keyword can wait until the search has started.
    setTimeout(() => dispatch(SearchHistoryActions.addSearchHistory({ namespace, value })));
  };
  // Only opens the popup. Nothing is dispatched until the user confirms, and cancelling leaves the
  // edit mode on.
  const removeAll = () =>
    alert.current?.show({
      title: '提示',
      content: '确认删除全部历史记录？',
      confirm: '确定',
      cancel: '取消',
      confirmFn() {
        alert.current?.hide();
        dispatch(SearchHistoryActions.clearSearchHistory({ namespace }));
        // Leaves the edit mode at once, without waiting for the store to pass an empty list.
        setEditing(false);
      },
      cancelFn: () => alert.current?.hide(),
    });
  return (
    <View style={style}>
      {data.length > 0 && (
        <View style={local.header}>
          <Text style={local.title}>搜索历史</Text>
          {isEditing ? (
            <View style={local.actions}>
              <Button
                link
                size="small"
                text="全部删除"
                textStyle={local.removeAll}
                onPress={removeAll}
              />
              <Button
                link
                type="primary"
                size="small"
                text="完成"
                onPress={() => setEditing(false)}
              />
            </View>
          ) : (
            <Button
              link
              accessibilityLabel="编辑搜索历史"
              icon={<SvgIcon.Trashbin size="15rpx" color="#999" />}
              onPress={() => setEditing(true)}
            />
          )}
        </View>
      )}
      <View style={local.keywords}>
        {data.map((keyword) => (
          <Button
            key={keyword}
            round
            size="small"
            text={keyword}
            accessibilityLabel={isEditing ? `删除${keyword}` : undefined}
            icon={isEditing ? <SvgIcon.Close size="12rpx" style={local.close} /> : undefined}
            iconPosition="right"
            onPress={() => pressKeyword(keyword)}
            style={local.keyword}
          />
        ))}
      </View>
      <AlertPopup ref={alert} />
    </View>
  );
}

/**
 * Keywords wrap onto new rows, and their right and bottom margins make the gaps. `maxWidth` keeps
 * a long keyword within one row.
 */
const local = EStyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 30,
    marginTop: 10,
    marginBottom: 18,
    paddingHorizontal: 18,
  },
  title: { fontSize: 15, fontWeight: '500', color: '#333' },
  actions: { flexDirection: 'row', alignItems: 'center' },
  removeAll: { color: '#595959' },
  keywords: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingHorizontal: 18,
    backgroundColor: Theme.WHITE,
  },
  keyword: {
    maxWidth: '100%',
    marginBottom: '12rpx',
    marginRight: '12rpx',
    paddingHorizontal: '12rpx',
    borderWidth: 0,
    backgroundColor: '#F6F6F6',
  },
  close: { marginLeft: 2 },
});
