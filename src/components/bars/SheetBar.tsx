import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar, type NavBarProps } from './NavBar';

interface SheetBarProps extends Pick<NavBarProps, 'right' | 'onRightPress'> {
  title?: string;
  /** Of the button that leaves the scene. */
  button?: string;
  /** Where it stands. */
  side?: 'left' | 'right';
}

/** The bar of a scene that came from below. */
export function SheetBar({ title, button = '关闭', side = 'left', ...more }: SheetBarProps) {
  const router = useRouter();
  const leave =
    side === 'left'
      ? { left: button, onLeftPress: router.back }
      : { right: button, onRightPress: router.back };
  return (
    <NavBar type="primary" title={title} border={false} backButton={false} {...leave} {...more} />
  );
}
