import { type Frame, INSETS, layOut, WINDOW } from './layout.ts';
import type { Phone } from './phone.ts';

/** A view as the toolkit hands it over. Each change makes a copy with the same tag. */
export type DrawnView = {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  handle: unknown;
  children: DrawnView[];
};

type Dispatch = (handle: unknown, event: string, payload: object) => void;
type Measured = (...lengths: number[]) => void;

/** Views of the toolkit that no interface file describes. */
const BASIC_VIEWS = [
  ...['RCTView', 'RCTText', 'RCTRawText', 'RCTVirtualText', 'RCTImageView', 'RCTScrollView', 'RCTScrollContentView'],
  ...['AndroidTextInput', 'AndroidHorizontalScrollView', 'RCTSinglelineTextInputView', 'RCTMultilineTextInputView'],
];

/** What some views tell the app by themselves, soon after they appear. */
const FIRST_WORDS: Record<string, [event: string, payload: object]> = {
  RNCSafeAreaProvider: ['topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } }],
  RNMapsMapView: ['topMapReady', {}],
  RNMapsGoogleMapView: ['topMapReady', {}],
  LottieAnimationView: ['topAnimationFinish', { isCancelled: false }],
};

const DEFAULT_PRIORITY = 32;
const PRESS_PRIORITY = 2;

const NOWHERE: Frame = { left: 0, top: 0, width: 0, height: 0 };

function textOf({ name, props, children }: DrawnView): string {
  return name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');
}

function* everyView(views: DrawnView[]): Generator<DrawnView> {
  for (const view of views) {
    yield view;
    yield* everyView(view.children);
  }
}

/** What can be read, from top to bottom. Icons are letters of a font of their own. */
const textsIn = (views: DrawnView[]): string[] =>
  [...everyView(views)]
    .filter(({ name }) => name === 'RCTText')
    .map((view) => textOf(view).replace(/\s+/g, ' ').trim())
    .filter((text) => /\w/.test(text));

const nameOf = (view: DrawnView) => String(view.props.accessibilityLabel ?? textsIn(view.children).join(' '));

const isPressable = ({ props }: DrawnView) =>
  props.onClick && !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;

export function createScreen({ declared, engine, report, onShow }: Phone) {
  const frames = new Map<number, Frame>();
  let shown: DrawnView[] = [];
  let dispatch: Dispatch = () => {};
  let priority = DEFAULT_PRIORITY;

  const expoViews = Object.entries(declared.expoModules).filter(([, { hasViews }]) => hasViews);
  const known = new Set([
    ...BASIC_VIEWS,
    ...Object.keys(declared.views),
    ...Object.keys(declared.legacyViews),
    ...expoViews.map(([name]) => `ViewManagerAdapter_${name}`),
  ]);

  function show(views: DrawnView[]) {
    shown = views;
    layOut(views, { ...NOWHERE, ...WINDOW }, (view, frame) => {
      const before = frames.get(view.tag);
      frames.set(view.tag, frame);
      const words = FIRST_WORDS[view.name];
      if (!before && words) engine.later(() => dispatch(view.handle, ...words));
      const isChanged = before?.width !== frame.width || before.height !== frame.height;
      if (view.props.onLayout && isChanged) {
        const layout = { x: frame.left, y: frame.top, width: frame.width, height: frame.height };
        engine.later(() => dispatch(view.handle, 'topLayout', { layout }));
      }
    });
    onShow?.(texts);
  }

  const texts = () => textsIn(shown);

  const frameOf = ({ tag }: DrawnView) => frames.get(tag) ?? NOWHERE;

  const measuring = {
    measure(view: DrawnView, done: Measured) {
      const { left, top, width, height } = frameOf(view);
      done(left, top, width, height, left, top);
    },
    measureInWindow(view: DrawnView, done: Measured) {
      const { left, top, width, height } = frameOf(view);
      done(left, top, width, height);
    },
    measureLayout(view: DrawnView, other: DrawnView, _onFail: unknown, done: Measured) {
      const { left, top, width, height } = frameOf(view);
      done(left - frameOf(other).left, top - frameOf(other).top, width, height);
    },
    getBoundingClientRect(view: DrawnView) {
      const { left, top, width, height } = frameOf(view);
      return [left, top, width, height];
    },
  };

  const withProps = (view: DrawnView, props: object) => ({ ...view, props: { ...view.props, ...props } });

  /** What the toolkit draws with. */
  const painter = {
    ...measuring,
    createNode(tag: number, name: string, _root: number, props: DrawnView['props'] | null, handle: unknown): DrawnView {
      if (!known.has(name)) report(`The app draws a "${name}", and no linked package has such a view`);
      // What is not given counts as 0 there.
      const { minZoom = 0, maxZoom = 0 } = props ?? {};
      if (name === 'RNMapsGoogleMapView' && Number(minZoom) > Number(maxZoom)) {
        report(`A map with zooms from ${minZoom} to ${maxZoom} ends the app`);
      }
      return { tag, name, props: props ?? {}, handle, children: [] };
    },
    cloneNode: (view: DrawnView) => ({ ...view }),
    cloneNodeWithNewChildren: (view: DrawnView) => ({ ...view, children: [] }),
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildrenAndProps: (view: DrawnView, props: object) => ({ ...withProps(view, props), children: [] }),
    appendChild(view: DrawnView, child: DrawnView) {
      view.children.push(child);
      return view;
    },
    createChildSet: (): DrawnView[] => [],
    appendChildToSet: (views: DrawnView[], child: DrawnView) => void views.push(child),
    completeRoot: (_root: number, views: DrawnView[]) => show(views),
    registerEventHandler(handler: Dispatch) {
      dispatch = handler;
    },
    dispatchCommand({ name }: DrawnView, command: string) {
      if (declared.views[name]?.includes(command) === false) report(`A "${name}" knows no command "${command}"`);
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    findNodeAtPoint() {},
    compareDocumentPosition: () => 0,
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setIsJSResponder() {},
    setNativeProps() {},
    unstable_DefaultEventPriority: DEFAULT_PRIORITY,
    unstable_DiscreteEventPriority: PRESS_PRIORITY,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => priority,
  };

  return {
    painter,
    measuring,
    hasView: (name: string) => known.has(name),
    texts,
    /**
     * Presses the view of that name, or else one whose name contains it. Of several it takes the one drawn last, which
     * lies on top. It presses as a screen reader does, without a touch. Returns whether there was such a view.
     */
    press(name: string): boolean {
      const views = [...everyView(shown)].filter(isPressable);
      const view = views.findLast((one) => nameOf(one) === name) ?? views.findLast((one) => nameOf(one).includes(name));
      if (!view) return false;
      // What a press changes is drawn before anything else can be pressed.
      priority = PRESS_PRIORITY;
      dispatch(view.handle, 'topClick', {});
      priority = DEFAULT_PRIORITY;
      return true;
    },
    /** Puts a text into the field that is called so, in place of what stands there. Says whether there is one. */
    type(name: string, text: string): boolean {
      const isField = ({ props }: DrawnView) => 'mostRecentEventCount' in props;
      const field = [...everyView(shown)].findLast((view) => isField(view) && nameOf(view) === name);
      if (!field) return false;
      const eventCount = Number(field.props.mostRecentEventCount) + 1;
      dispatch(field.handle, 'topChange', { text, eventCount });
      return true;
    },
    pressable: () => [...everyView(shown)].filter(isPressable).map(nameOf),
  };
}

export type Screen = ReturnType<typeof createScreen>;
