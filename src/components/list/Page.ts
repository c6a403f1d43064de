import { Component } from 'react';
import type { ArrayStore, ArrayStoreState } from '#shell/common/data_store.ts';

/**
 * A screen that owns list stores. Each name in `stores` becomes a member with the store, and a field
 * of the state with its snapshot.
 */
export class Page<Props = object, State = object> extends Component<Props, State> {
  stores?: Record<string, () => ArrayStore>;

  // The earliest moment at which the fields of a subclass are there.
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

  /** Resolves once the state is set. */
  setStateAsync(part: Partial<State>): Promise<void> {
    return new Promise((resolve) => this.setState(part as State, resolve));
  }
}
