import { useRef } from 'react';
import { Press, type PressProps } from './Press';

interface KeyProps extends PressProps {
  onPress: () => void;
}

/**
 * A key of a keypad, which types as soon as it's touched: two thumbs overlap, and a phone gives a press to the first
 * one alone.
 */
export function Key({ onPress, disabled, ...props }: KeyProps) {
  const isTyped = useRef(false);
  const touch = () => {
    isTyped.current = true;
    onPress();
  };
  // A mouse and a screen reader press without touching.
  const press = () => {
    if (!isTyped.current) onPress();
    isTyped.current = false;
  };
  return (
    <Press
      {...props}
      disabled={disabled}
      onTouchStart={disabled ? undefined : touch}
      onPress={press}
    />
  );
}
