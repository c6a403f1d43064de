/*
 * Lists the retailer's business licences as rows and gives the name of the pressed one to the form
 * that opened the screen. The `licences` loader has already compared the licences with the shops'
 * names, so a row only reads `isUsed` to decide whether it can be pressed. The store's answer is
 * kept per organisation, whose code comes from the launch data.
 */
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { licences } from '../store/shop_manage';

interface LicencePickerProps {
  onChoose: (name: string) => void;
}

/** Chooses a business licence. The new shop gets the name on the licence. */
export function LicencePicker({ onChoose }: LicencePickerProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  const list = useLoaded(licences, { org_code });
  return (
    <LoadedView store={list} isEmpty={!list.result.length}>
      {(records) => (
        <ScrollView refreshControl={pullToRefresh(list)}>
          {records.map(({ enterprise_name, isUsed }) => (
            <ChoiceRow
              key={enterprise_name}
              title={enterprise_name}
              note={isUsed ? '(已使用不可再次使用)' : undefined}
              disabled={isUsed}
              onPress={() => {
                // `back` carries no result, so the callback is the way the name reaches the form.
                onChoose(enterprise_name);
                router.back();
              }}
            />
          ))}
        </ScrollView>
      )}
    </LoadedView>
  );
}

export const licenceScene = scene({
  key: 'licenseList',
  title: '选择营业执照',
  screen: LicencePicker,
});
