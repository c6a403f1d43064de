import { NavBar } from '#components/bars/NavBar.tsx';
import { useRouter } from '#shell/router/hooks.tsx';

/** The bar of a scene that came from below. */
export function SheetBar({ title }: { title: string }) {
  const router = useRouter();
  return (
    <NavBar
      type="primary"
      title={title}
      border={false}
      backButton={false}
      left="关闭"
      onLeftPress={router.back}
    />
  );
}
