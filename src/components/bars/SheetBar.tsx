import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar } from './NavBar';

interface SheetBarProps {
  title: string;
  /** Of the button that leaves the scene. */
  button?: string;
}

/** The bar of a scene that came from below. */
export function SheetBar({ title, button = '关闭' }: SheetBarProps) {
  const router = useRouter();
  return (
    <NavBar
      type="primary"
      title={title}
      border={false}
      backButton={false}
      left={button}
      onLeftPress={router.back}
    />
  );
}
