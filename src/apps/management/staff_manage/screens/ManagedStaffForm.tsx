import { StaffForm, type StaffFormProps } from '#features/staff_records/StaffForm.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';

/** The form of an account, from which one returns to the list. */
export function ManagedStaffForm({ staff }: Pick<StaffFormProps, 'staff'>) {
  const router = useRouter();
  return <StaffForm staff={staff} onSaved={() => router.replace('staffHome')} />;
}

export const managedStaffFormScene = scene({ key: 'addstaff', screen: ManagedStaffForm });
