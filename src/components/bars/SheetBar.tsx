import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar, type NavBarProps } from './NavBar';

interface SheetBarProps extends Pick<NavBarProps, 'right' | 'onRightPress'> {
  title?: string;
  /** Label of the button that leaves the scene. */
  button?: string;
  /** The end of the bar at which that button stands. */
  side?: 'left' | 'right';
}

/** The title bar of a scene that came from below. */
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
