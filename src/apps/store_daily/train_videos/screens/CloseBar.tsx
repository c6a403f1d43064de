/*
 * Draws a title bar without a back button, whose text on the right leaves the screen through the
 * router.
 */
import { NavBar } from '#components/bars/NavBar.tsx';
import { useRouter } from '#shell/router/hooks.tsx';

export function CloseBar({ title }: { title: string }) {
  const router = useRouter();
  return (
    <NavBar
      type="primary"
      title={title}
      border={false}
      backButton={false}
      right="关闭"
      onRightPress={router.back}
    />
  );
}
