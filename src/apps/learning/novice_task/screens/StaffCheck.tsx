import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { NoviceTask } from '#features/novice_tasks/novice_tasks.ts';
import { type StaffListRow, staffs } from '#features/staff_records/staff_records.ts';
import { useLoaded } from '#store/hooks.ts';
import { useCompletion } from '../completion';
import { CountBand } from './CountBand';
import { StaffLine } from './StaffLine';
import { TaskFoot } from './TaskFoot';

/** Lists the active staff, for the boss to check whether anybody is missing. */
export function StaffCheck({ task }: { task: NoviceTask }) {
  const store = useLoaded(staffs, { state: 'active' });
  const complete = useCompletion(task);
  return (
    <>
      {store.loaded && <CountBand label="完成人数" count={store.total} onCheck={store.refresh} />}
      {/* `staffs` shows a toast while it loads, so the list needs no loading view. */}
      <SimplePagedList store={{ ...store, loading: false }} itemView={Row} />
      <TaskFoot
        task={task}
        label="确认完成"
        disabled={!store.loaded}
        onPress={() => complete('若后续还需要添加新的员工信息，请到VL系统和velora中的员工管理添加')}
      />
    </>
  );
}

const Row = ({ item }: { item: StaffListRow }) => (
  <StaffLine staff={item} note={item.shops.join('，')} />
);
