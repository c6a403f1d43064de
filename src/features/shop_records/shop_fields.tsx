/*
 * Supplies the three groups of fields that make up the shop form: profile, address and business
 * hours. None of them keeps the profile itself: each draws from `shop` and reports edits through
 * `onChange` as a part holding just the changed keys, which the parent merges. Where several keys
 * belong together, such as a manager's id and name or a region's ids and names, they go out in one
 * part, so that they can't drift apart.
 */
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { RegionField, useRegions } from '#components/form/RegionField.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Cascader } from '#components/picker/Cascader.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { HoursField } from './HoursField';
import { managerScene } from './ManagerPicker';
import { type BusinessHours, type ShopProfile, shopTypes } from './shop_profile';

interface ShopFieldsProps {
  shop: ShopProfile;
  /**
   * Keys missing from the part must keep their values, so the parent has to merge it rather than
   * replace the profile.
   */
  onChange: (part: Partial<ShopProfile>) => void;
}

export interface ProfileFieldsProps extends ShopFieldsProps {
  /** Opens a list of business licences. `onChoose` gets the name on the chosen licence. */
  openLicences?: (onChoose: (nickname: string) => void) => void;
}

/** Name, type, manager and size of a shop. */
export function ProfileFields({ shop, onChange, openLicences }: ProfileFieldsProps) {
  const router = useRouter();
  // Two keys that are easily mixed up: `nickname` is the name of the shop, `nick_name` that of its
  // manager. They are renamed here to keep them apart.
  const { nickname: shopName, nick_name: managerName } = shop;
  const chooseManager = () =>
    router.open(managerScene, {
      // The id is stored for the record and the name for display, since the read-only field shows
      // `nick_name` and can't derive it from the id.
      onChoose: ({ id, nick_name }) => onChange({ manager_id: id, nick_name }),
    });
  // The licence button appears only if the caller passes `openLicences`, and a chosen licence
  // overwrites the shop's name. For the floor size, null and undefined become an empty text so
  // that the placeholder shows, while a size of 0 still appears as '0'.
  return (
    <CellGroup inset>
      <Field
        label="门店简称"
        placeholder="请输入"
        value={shopName}
        onChange={(nickname) => onChange({ nickname })}
        rightIcon={
          openLicences && (
            <Button
              link
              size="small"
              text="选择营业执照"
              style={local.licences}
              textStyle={local.link}
              onPress={() => openLicences((nickname) => onChange({ nickname }))}
            />
          )
        }
      />
      <Field
        label="门店类型"
        input={
          <RadioButtonGroup
            options={shopTypes}
            value={shop.buz_type}
            onSelect={(buz_type) => onChange({ buz_type })}
          />
        }
      />
      <Field
        label="店长"
        isLink
        readonly
        placeholder="请选择店长"
        value={managerName}
        onPress={chooseManager}
      />
      <Field
        label="门店面积"
        type="number"
        placeholder="请输入"
        value={shop.floor_size == null ? '' : String(shop.floor_size)}
        onChange={(floor_size) => onChange({ floor_size })}
        rightIcon={<Text style={local.unit}>m²</Text>}
      />
    </CellGroup>
  );
}

export function AddressFields({ shop, onChange }: ShopFieldsProps) {
  const regions = useRegions();
  // Gets the chosen ids from province down to area and looks up their names in the same region
  // tree that the field offers.
  const chooseRegion = (ids: string[]) => {
    const names = Cascader.format(ids, regions, { text: 'label' });
    // Writes the list and its separate ids and names at once: `addressPicker` feeds the field
    // again, while the others describe each level. All keys are set even if fewer than three
    // levels are chosen, so a missing area becomes undefined and doesn't keep the name of the
    // previous region.
    onChange({
      addressPicker: ids,
      province_id: ids[0],
      city_id: ids[1],
      area_id: ids[2],
      province_name: names[0],
      city_name: names[1],
      area_name: names[2],
    });
  };
  return (
    <CellGroup inset>
      <RegionField
        label="门店地址"
        placeholder="请选择省、市、区"
        options={regions}
        value={shop.addressPicker}
        onChange={chooseRegion}
      />
      <Field
        label="详细地址"
        placeholder="请输入"
        value={shop.address}
        onChange={(address) => onChange({ address })}
      />
    </CellGroup>
  );
}

export function BusinessHoursFields({ shop, onChange }: ShopFieldsProps) {
  // A shop without stored hours starts from an empty object, so its four times are undefined and
  // the first pick creates the record.
  const hours = shop.bus_hours ?? {};
  // Sends the complete hours with the one changed time laid over them. The form merges only the
  // top level, so sending just a new `weekday_open_time` would drop the closing time and both
  // weekend times.
  const change = (part: BusinessHours) => onChange({ bus_hours: { ...hours, ...part } });
  return (
    <CellGroup inset>
      <HoursField
        label="营业时间"
        openTime={hours.weekday_open_time}
        closeTime={hours.weekday_close_time}
        onOpenTime={(time) => change({ weekday_open_time: time })}
        onCloseTime={(time) => change({ weekday_close_time: time })}
      />
      <HoursField
        label="周末营业时间"
        openTime={hours.weekend_open_time}
        closeTime={hours.weekend_close_time}
        onOpenTime={(time) => change({ weekend_open_time: time })}
        onCloseTime={(time) => change({ weekend_close_time: time })}
      />
    </CellGroup>
  );
}

/**
 * The licence button has no side padding and a height of 24, so that it fits into the field's row
 * like a text link.
 */
const local = StyleSheet.create({
  licences: { height: 24, paddingHorizontal: 0 },
  link: { fontSize: 13, color: Theme.DEPUTY_COLOR },
  unit: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.CELL_LINE_HEIGHT,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
