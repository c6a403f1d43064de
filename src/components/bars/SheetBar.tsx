import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar, type NavBarProps } from './NavBar';

interface SheetBarProps extends Pick<NavBarProps, 'right' | 'onRightPress'> {
  title?: string;
  /** Text of the button that closes the scene. */
  button?: string;
  /** The side of the bar on which the button stands. */
  side?: 'left' | 'right';
}

/** The title bar of a scene that opens from below. */
export function SheetBar({ title, button = '关闭', side = 'left', ...more }: SheetBarProps) {
  const router = useRouter();
  const closeButton =
    side === 'left'
      ? { left: button, onLeftPress: router.back }
      : { right: button, onRightPress: router.back };
  return (
    <NavBar
      type="primary"
      title={title}
      border={false}
      backButton={false}
      {...closeButton}
      {...more}
    />
  );
}
