import {
  type ComponentType,
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
} from 'react';

/** What a caller gives to replace a part of a component: an element, or a component to draw there. */
export type Slot<Props = object> = ReactElement<Props> | ComponentType<Props>;

export function renderSlot<Props extends object>(slot?: Slot<Props> | null, props?: Props) {
  if (!slot) return null;
  return isValidElement<Props>(slot)
    ? cloneElement(slot, props)
    : createElement(slot as ComponentType<unknown>, props);
}
