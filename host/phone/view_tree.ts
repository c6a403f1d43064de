/** A native view that React Native has created. */
export interface ViewNode {
  tag: number;
  /** Name of the native view, such as "RCTText". */
  view: string;
  props: Record<string, any>;
  children: ViewNode[];
  /** Identifies the component of the view. */
  handle: any;
}

const priorities = {
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
};

/** Called when a component sends a command to its native view, such as to scroll. */
type CommandHandler = (node: ViewNode, name: string, values: unknown[]) => void;
type EventHandler = (handle: unknown, name: string, event: object) => void;

/** The native part of React Native's renderer. It creates records instead of views. */
export class ViewTree {
  readonly roots = new Map<number, ViewNode[]>();
  private handleEvent: EventHandler = () => {};
  private priority = priorities.unstable_DefaultEventPriority;
  private readonly onDraw: () => void;
  private readonly onCommand: CommandHandler;

  constructor(onDraw: () => void, onCommand: CommandHandler) {
    this.onDraw = onDraw;
    this.onCommand = onCommand;
  }

  readonly uiManager = {
    ...priorities,
    setIsJSResponder: () => {},
    dispatchCommand: (node: ViewNode, name: string, values: unknown[]) =>
      this.onCommand(node, name, values),
    sendAccessibilityEvent: () => {},
    findShadowNodeByTag_DEPRECATED: (tag: number) => ({ tag }),
    unstable_getCurrentEventPriority: () => this.priority,
    registerEventHandler: (handler: EventHandler) => {
      this.handleEvent = handler;
    },
    createNode: (tag: number, view: string, _root: number, props: object, handle: unknown) =>
      ({ tag, view, props: { ...props }, children: [], handle }) satisfies ViewNode,
    cloneNodeWithNewChildren: (node: ViewNode) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: ViewNode, props: object) => ({
      ...node,
      props: { ...node.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, props: object) => ({
      ...node,
      children: [],
      props: { ...node.props, ...props },
    }),
    createChildSet: () => [] as ViewNode[],
    appendChild: (parent: ViewNode, child: ViewNode) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (children: ViewNode[], child: ViewNode) => {
      children.push(child);
    },
    completeRoot: (root: number, children: ViewNode[]) => {
      this.roots.set(root, children);
      this.onDraw();
    },
  };

  /** Sends a native event. Events of the user are handled first. */
  send(node: ViewNode, name: string, event: object = {}, byUser = false) {
    this.priority = byUser
      ? priorities.unstable_DiscreteEventPriority
      : priorities.unstable_DefaultEventPriority;
    try {
      this.handleEvent(node.handle, name, { target: node.tag, ...event });
    } finally {
      this.priority = priorities.unstable_DefaultEventPriority;
    }
  }
}

export function* nodesIn(nodes: ViewNode[]): Generator<ViewNode> {
  for (const node of nodes) {
    yield node;
    yield* nodesIn(node.children);
  }
}

/** The visible views. Of several screens above each other only the last one counts. */
export function inFront(nodes: ViewNode[]): ViewNode[] {
  const top = nodes.findLast(({ view }) => view === 'RNSScreen');
  return nodes
    .filter((node) => node.view !== 'RNSScreen' || node === top)
    .filter(({ props }) => props.display !== 'none' && !isCovered(props))
    .map((node) => ({ ...node, children: inFront(node.children) }));
}

/** Whether a view is hidden from screen readers, because a popup covers it. */
const isCovered = (props: ViewNode['props']) =>
  props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

export const textOf = (node: ViewNode) =>
  [...nodesIn([node])].map(({ props }) => props.text ?? '').join('');
