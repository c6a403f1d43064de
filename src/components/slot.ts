import {
  type ComponentType,
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
} from 'react';

/** Replaces a part of a component: an element or a component. */
export type Slot<Props = object> = ReactElement<Props> | ComponentType<Props>;

export function renderSlot<Props extends object>(part?: Slot<Props> | null, props?: Props) {
  if (!part) return null;
  return isValidElement<Props>(part)
    ? cloneElement(part, props)
    : createElement(part as ComponentType<unknown>, props);
}
