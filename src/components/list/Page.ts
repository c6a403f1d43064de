import { Component } from 'react';
import type { ArrayStore, ArrayStoreState } from '#shell/common/data_store.ts';

/**
 * A class component that owns list stores. For each name in `stores` it gets a member with the store, and a field
 * of its state with the snapshot of the store.
 */
export class Page<Props = object, State = object> extends Component<Props, State> {
  stores?: Record<string, () => ArrayStore>;

  // The constructor would be too early: the fields of a subclass don't exist yet.
  override UNSAFE_componentWillMount() {
    for (const [name, create] of Object.entries(this.stores ?? {})) {
      const store = create();
      const read = () =>
        this.setState({ [name]: store.read() } as Record<string, ArrayStoreState> & State);
      store.connect(() => this);
      store.subscribe(read);
      Object.assign(this, { [name]: store });
      read();
    }
  }

  /** Sets the state and resolves once it is applied. */
  setStateAsync(part: Partial<State>): Promise<void> {
    return new Promise((resolve) => this.setState(part as State, resolve));
  }
}
