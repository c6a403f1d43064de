/*
 * Lists the retailer's payment records under month headings and narrows them by two independent
 * filters. Each filter keeps its choice in the screen's state, the codes of both choices go into
 * one query, and `useLoaded` turns that query into the list. A choice that leaves the query as it
 * was can't bring fresh data that way, so it calls the store's `reload` instead.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupedList, Heading } from '#apps/finance/GroupedList.tsx';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { creators, owners, type PaymentRecord, payRecords } from '../store/pay_backs';
import { PaymentRecordRow } from './PaymentRecordRow';

/**
 * A choice without a `code` stands for no filter, which is how both filters start.
 */
interface Choice {
  name: string;
  /**
   * For a legal person this is the identity card number, and for a submitter it is the same text
   * as the name.
   */
  code?: string;
}

/**
 * Each label is used twice, as the name of the starting choice and as the picker's option for no
 * filter, so that the button and the picker agree.
 */
const ALL_OWNERS = '全部还款法人';
const ALL_CREATORS = '全部提交记录人';

/**
 * The records carry their month as text from the server, so grouping needs no date calculation
 * here.
 */
const monthOf = ({ month }: PaymentRecord) => month;

/** The payment records of the retailer, with filters for the legal person and the submitter. */
export function PaymentRecordsScreen() {
  const { staff } = useLaunch();
  const [owner, setOwner] = useState<Choice>({ name: ALL_OWNERS });
  const [creator, setCreator] = useState<Choice>({ name: ALL_CREATORS });
  // Both filters apply together. An undefined code leaves its parameter out of the request,
  // because `queryRecords` turns empty values into undefined.
  const store = useLoaded(payRecords, {
    org_code: staff.org.code,
    id_card_no: owner.code,
    operator: creator.code,
  });
  // An empty result still gets a heading, made from the current month in the form YYYY-MM.
  return (
    <View style={styles.fullScreen}>
      <View style={local.filters}>
        <Filter
          source={owners}
          allLabel={ALL_OWNERS}
          chosen={owner}
          onChoose={setOwner}
          onRepeat={store.reload}
        />
        <Filter
          source={creators}
          allLabel={ALL_CREATORS}
          chosen={creator}
          onChoose={setCreator}
          onRepeat={store.reload}
        />
      </View>
      <GroupedList
        store={store}
        headingOf={monthOf}
        itemView={PaymentRecordRow}
        empty={<Heading text={dayjs().format('YYYY-MM')} />}
      />
    </View>
  );
}

interface FilterProps {
  /**
   * Both loads answer with choices of the same shape and take the same search query, so one
   * component serves either.
   */
  source: typeof owners | typeof creators;
  /** Text of the option that removes the filter. */
  allLabel: string;
  /**
   * The screen owns the choice, and the filter just displays it and compares against it.
   */
  chosen: Choice;
  onChoose: (choice: Choice) => void;
  /** Called when the chosen option is chosen again. */
  onRepeat: () => void;
}

/**
 * Pairs a button that shows the current choice with the picker that it opens. The search words
 * typed in the picker are combined with the retailer's code for each query.
 */
function Filter({ source, allLabel, chosen, onChoose, onRepeat }: FilterProps) {
  const { staff } = useLaunch();
  const picker = useRef<SearchPickerRef>(null);
  // Options are compared by `code` and not as objects, since a reloaded list holds new objects.
  // Choosing an option without a code while no filter is set compares undefined with undefined,
  // and so counts as a repeat.
  return (
    <>
      <PickerField onWhite text={chosen.name} onPress={() => picker.current?.show()} />
      <SearchPicker
        ref={picker}
        source={source}
        queryOf={(keywords) => ({ org_code: staff.org.code, keywords })}
        preload
        allLabel={allLabel}
        selectedData={chosen}
        selectedItem={(next) => (next.code === chosen.code ? onRepeat() : onChoose(next))}
      />
    </>
  );
}

/**
 * Opened without parameters from the link under the recent records, so the screen starts
 * unfiltered.
 */
export const paymentRecordsScene = scene({
  key: 'records',
  title: '全部记录',
  screen: PaymentRecordsScreen,
});

const local = StyleSheet.create({
  filters: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
});
