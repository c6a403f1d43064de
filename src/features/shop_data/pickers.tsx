/*
 * Offers the lists from which a user picks a shop, a district, an activity or a guide, each shown
 * through its own scene that comes up from below. The shop, district and activity pickers read
 * their choices and the marked entry from the store and, unless a shop picker gets its own
 * callback, dispatch the choice back to it. The guide picker takes the marked guide from its
 * params and hands the choice to the caller. Opening a picker loads nothing, so the lists must be
 * requested beforehand; just the retry under a failed list dispatches a load.
 */
import { useDispatch } from 'react-redux';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { productSharingTasks } from './assessments';
import type { ShopGuide } from './people_records';
import type { Code, ScopeShop } from './records';
import { scopes, singleShopOf } from './scopes';
import { ShopDataActions } from './shop_data_actions';
import { guides } from './shop_guides';

const { GuideAction, ProductSharingTasksAction, ScopeAction } = ShopDataActions;

export interface ShopChoice {
  /** Leaves out the entry for all shops. */
  required?: boolean;
  /** The shop that is marked. By default the current shop of the dashboard. */
  chosen?: ScopeShop | null;
  /** By default the choice changes the shop of the whole dashboard. */
  onChoose?: (shop: ScopeShop) => void;
}

export function ShopSelectModal({ params = {} }: { params?: ShopChoice }) {
  const { required } = params;
  const selection = useSlice({ scopes });
  const dispatch = useDispatch();
  // A district's list starts with its entry for all shops. Without a current district, as for a
  // shop keeper, the plain list serves, which has no such entry.
  const list = selection.currentDistrict?.shops ?? selection.shops;
  // If all shops of a district are selected, a required picker has no entry to mark, since the one
  // with the code null is filtered out below. So `singleShopOf` gives the first shop with a code:
  // for the codes null, "s1" and "s3", it marks "s1".
  const current = params.chosen ?? (required ? singleShopOf(selection) : selection.currentShop);
  return (
    <PickerScreen
      title="选择门店"
      choices={required ? list.filter(({ code }) => code) : list}
      textOf={({ nickname }) => nickname}
      isCurrent={({ code }) => code === current?.code}
      onChoose={params.onChoose ?? ((shop) => dispatch(ScopeAction.setCurrentShop(shop)))}
    />
  );
}

export function DistrictSelectModal() {
  const { districts, currentDistrict } = useSlice({ scopes });
  const dispatch = useDispatch();
  return (
    <PickerScreen
      title="选择分区"
      choices={districts}
      textOf={({ nickname }) => nickname}
      isCurrent={({ id }) => id === currentDistrict?.id}
      onChoose={(district) => dispatch(ScopeAction.setCurrentDistrict(district))}
    />
  );
}

export function ActivitySelectModal() {
  const { records, currentTask, request, error } = useSlice(productSharingTasks);
  const dispatch = useDispatch();
  // Repeats the request that failed with its own month, so the retry doesn't switch the list to
  // another period.
  const reload = () => {
    const month = request?.month as string | null;
    dispatch(ProductSharingTasksAction.loadProductSharingTasks({ month }));
  };
  return (
    <PickerScreen
      title="选择活动"
      choices={records}
      textOf={({ name }) => name}
      isCurrent={({ id }) => isSameId(id, currentTask?.id)}
      onChoose={(task) => dispatch(ProductSharingTasksAction.setCurrentTask(task))}
      ListFooterComponent={error != null ? <LoadFailed onRetry={reload} /> : null}
    />
  );
}

interface GuideChoice {
  params: {
    shopCode: Code;
    /** The chosen guide; null for all. */
    guideId?: Id | null;
    /** Called with each choice, even the current one. */
    onChoose: (guideId: Id | null) => void;
  };
}

/**
 * The null id equals the default of `guideId`, so this entry is marked as long as no guide is
 * chosen, and picking it passes null to `onChoose`.
 */
const allGuides: ShopGuide = { id: null, name: '所有导购' };

export function GuideSelectModal({ params: { shopCode, guideId = null, onChoose } }: GuideChoice) {
  const { guides: guidesByShop } = useSlice({ guides });
  // Undefined until the guides of this shop are in the store. The choices then stay undefined too,
  // instead of a list that holds just the entry for all guides.
  const shopGuides = guidesByShop[shopCode];
  const dispatch = useDispatch();
  const reload = () => dispatch(GuideAction.loadGuides({ shopCode }));
  return (
    <PickerScreen
      title="选择导购"
      choices={shopGuides && [allGuides, ...shopGuides.records]}
      textOf={({ name }) => name}
      isCurrent={({ id }) => id === guideId}
      onChoose={({ id }) => onChoose(id)}
      ListFooterComponent={shopGuides?.error != null ? <LoadFailed onRetry={reload} /> : null}
    />
  );
}

export const shopSelectScene = scene({ key: 'shopSelect', screen: ShopSelectModal, ...fromBelow });
export const districtSelectScene = scene({
  key: 'districtSelect',
  screen: DistrictSelectModal,
  ...fromBelow,
});
export const activitySelectScene = scene({
  key: 'activitySelect',
  screen: ActivitySelectModal,
  ...fromBelow,
});
export const guideSelectScene = scene({
  key: 'guideSelect',
  screen: GuideSelectModal,
  ...fromBelow,
});
