/** A native view that React Native has created. */
export interface ViewNode {
  tag: number;
  /** Name of the native view, such as "RCTText". */
  view: string;
  props: Record<string, any>;
  children: ViewNode[];
  /** The component of the view, as React's renderer represents it. */
  handle: any;
}

/** Called when a component sends a command such as `scrollTo` to its native view. */
type CommandHandler = (node: ViewNode, name: string, values: unknown[]) => void;
type EventHandler = (handle: unknown, name: string, event: object) => void;

/** Stands in for the native part of React Native's renderer. Creates records instead of views. */
export class ViewTree {
  readonly roots = new Map<number, ViewNode[]>();
  private handleEvent: EventHandler = () => {};
  private readonly onDraw: () => void;
  private readonly onCommand: CommandHandler;

  constructor(onDraw: () => void, onCommand: CommandHandler) {
    this.onDraw = onDraw;
    this.onCommand = onCommand;
  }

  readonly uiManager = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    setIsJSResponder: () => {},
    dispatchCommand: (node: ViewNode, name: string, values: unknown[]) =>
      this.onCommand(node, name, values),
    sendAccessibilityEvent: () => {},
    findShadowNodeByTag_DEPRECATED: (tag: number) => ({ tag }),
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

  /** Sends a native event to the component of a view. */
  send(node: ViewNode, name: string, event: object) {
    this.handleEvent(node.handle, name, { target: node.tag, ...event });
  }
}

/** The given nodes and all nodes below them, each before its children. */
export function* nodesIn(nodes: ViewNode[]): Generator<ViewNode> {
  for (const node of nodes) {
    yield node;
    yield* nodesIn(node.children);
  }
}

/** Leaves out hidden views, and the screens that lie under another one. */
export function visibleNodes(nodes: ViewNode[]): ViewNode[] {
  const topScreen = nodes.findLast(({ view }) => view === 'RNSScreen');
  return nodes
    .filter((node) => node.view !== 'RNSScreen' || node === topScreen)
    .filter(({ props }) => props.display !== 'none' && !isCovered(props))
    .map((node) => ({ ...node, children: visibleNodes(node.children) }));
}

/** Whether a view is hidden from screen readers, because a popup covers it. */
const isCovered = (props: ViewNode['props']) =>
  props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

export const textOf = (node: ViewNode) =>
  [...nodesIn([node])].map(({ props }) => props.text ?? '').join('');
