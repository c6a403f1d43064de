import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BackButton } from '#components/bars/BackButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { RegionField, useRegions } from '#components/form/RegionField.tsx';
import { isLong, useUnsaved } from '#components/form/use_unsaved.ts';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Cascader } from '#components/picker/Cascader.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { HoursField } from './HoursField';
import { managerScene } from './ManagerPicker';
import { type BusinessHours, newShop, type ShopProfile, shopFault, shopTypes } from './shop_record';
import { createShop, editShop, shopDetail } from './shop_records';

interface ShopFormProps {
  /** The shop to change; without it a new one is created. */
  params?: { id: Id };
  /** Where the back button leads; without it one scene back. */
  onBack?: () => void;
  /** In place of closing the form once the shop is saved. */
  onSaved?: () => void;
  /** Offers names for a new shop, and hands over the chosen one. */
  openNames?: (choose: (nickname: string) => void) => void;
}

/** Creates a shop, or changes the one that it shows. */
export function ShopForm({ params, ...props }: ShopFormProps) {
  const org_code = useLaunch().staff.org.code;
  const id = params?.id;
  const shop = useLoaded(shopDetail, id !== undefined && { org_code, id });
  useSceneBar({
    title: id === undefined ? '新建门店' : '编辑门店',
    left: props.onBack && <BackButton onPress={props.onBack} />,
  });
  if (id === undefined) return <Form {...props} shop={newShop} />;
  return (
    <LoadedView store={shop}>
      {(loaded) => <Form key={id} {...props} id={id} shop={loaded} />}
    </LoadedView>
  );
}

interface FormProps extends Omit<ShopFormProps, 'params'> {
  id?: Id;
  shop: ShopProfile;
}

function Form({ id, shop: saved, onSaved, openNames }: FormProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  const regions = useRegions();
  const [shop, setShop] = useState(saved);
  const change = (part: Partial<ShopProfile>) => setShop((last) => ({ ...last, ...part }));
  useUnsaved(isLong([shop.nickname, shop.address], [saved.nickname, saved.address]));
  const hours = shop.bus_hours ?? {};
  const changeHours = (changes: BusinessHours) => change({ bus_hours: { ...hours, ...changes } });
  const ending = { stay: !!onSaved, saved: onSaved };
  const [create, isCreating] = useSaving(createShop, ending);
  const [edit, isEditing] = useSaving(editShop, ending);

  const save = async () => {
    const fault = shopFault(shop);
    if (fault) return Notification.alert(fault);
    return id === undefined ? create({ org_code, shop }) : edit({ org_code, shop, id });
  };
  const chooseRegion = (ids: string[]) => {
    const names = Cascader.format(ids, regions, { text: 'label' });
    change({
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
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <CellGroup inset>
          <Field
            label="门店简称"
            placeholder="请输入"
            value={shop.nickname}
            onChange={(nickname) => change({ nickname })}
            rightIcon={
              openNames && (
                <Button
                  link
                  size="small"
                  text="选择营业执照"
                  style={local.names}
                  textStyle={local.link}
                  onPress={() => openNames((nickname) => change({ nickname }))}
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
                onSelect={(buz_type) => change({ buz_type })}
              />
            }
          />
          <Field
            label="店长"
            isLink
            readonly
            placeholder="请选择店长"
            value={shop.nick_name}
            onPress={() =>
              router.open(managerScene, {
                onChoose: (manager) =>
                  change({ manager_id: manager.id, nick_name: manager.nick_name }),
              })
            }
          />
          <Field
            label="门店面积"
            type="number"
            placeholder="请输入"
            value={shop.floor_size == null ? '' : String(shop.floor_size)}
            onChange={(floor_size) => change({ floor_size })}
            rightIcon={<Text style={local.unit}>m²</Text>}
          />
        </CellGroup>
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
            onChange={(address) => change({ address })}
          />
        </CellGroup>
        <CellGroup inset>
          <HoursField
            label="营业时间"
            opens={hours.weekday_open_time}
            closes={hours.weekday_close_time}
            onOpens={(time) => changeHours({ weekday_open_time: time })}
            onCloses={(time) => changeHours({ weekday_close_time: time })}
          />
          <HoursField
            label="周末营业时间"
            opens={hours.weekend_open_time}
            closes={hours.weekend_close_time}
            onOpens={(time) => changeHours({ weekend_open_time: time })}
            onCloses={(time) => changeHours({ weekend_close_time: time })}
          />
        </CellGroup>
      </ScrollView>
      <ActionBar>
        <Button text="取消" onPress={router.back} />
        <Button type="primary" text="保存" loading={isCreating || isEditing} onPress={save} />
      </ActionBar>
    </View>
  );
}

export const shopFormScene = scene({ key: 'addshop', screen: ShopForm });

const local = StyleSheet.create({
  names: { height: 24, paddingHorizontal: 0 },
  link: { fontSize: 13, color: Theme.DEPUTY_COLOR },
  unit: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.CELL_LINE_HEIGHT,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
