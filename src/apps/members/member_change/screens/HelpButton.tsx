/*
 * Renders a help icon as a navigation bar button. Pressing it opens the help scene, and the
 * Chinese label describes the button to screen readers.
 */
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { memberChangeHelpScene } from './MemberChangeHelpScreen';

export function HelpButton() {
  const router = useRouter();
  return (
    <NavBarButton accessibilityLabel="帮助" onPress={() => router.open(memberChangeHelpScene)}>
      <Glyph name="help-circle-outline" size={24} />
    </NavBarButton>
  );
}
