throw new Error('thrown while loading');

// `lazyRoot` only accepts files with a component.
export default () => null;
