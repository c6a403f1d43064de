import { Component } from 'react';
import type { ArrayStore, ArrayStoreState } from '#shell/common/data_store.ts';

/**
 * A class component that owns list stores. With `stores = { goods: createGoods }`, the store is `this.goods`, and its
 * rows and loading state are `this.state.goods`.
 */
export class Page<Props = object, State = object> extends Component<Props, State> {
  stores?: Record<string, () => ArrayStore>;

  // In the constructor the fields of a subclass don't exist yet, and the first render already reads the state.
  override UNSAFE_componentWillMount() {
    for (const [name, create] of Object.entries(this.stores ?? {})) {
      const store = create();
      const copyToState = () =>
        this.setState({ [name]: store.read() } as Record<string, ArrayStoreState> & State);
      // The requests of the store may depend on the state and the properties of this component.
      store.connect(() => this);
      store.subscribe(copyToState);
      Object.assign(this, { [name]: store });
      copyToState();
    }
  }

  /** Sets the state and resolves once it is applied. */
  setStateAsync(part: Partial<State>): Promise<void> {
    return new Promise((resolve) => this.setState(part as State, resolve));
  }
}
