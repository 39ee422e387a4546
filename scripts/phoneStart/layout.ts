import type { DrawnView } from './screen.ts';

export type Frame = { left: number; top: number; width: number; height: number };

export const WINDOW = { width: 390, height: 844 };
export const INSETS = { top: 24, left: 0, right: 0, bottom: 0 };

const LINE_HEIGHT = 20;

function lengthOf(value: unknown, whole: number): number | undefined {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && value.endsWith('%') ? (whole * Number.parseFloat(value)) / 100 : undefined;
}

function heightOf({ name, props, children }: DrawnView, room: number): number {
  const height = lengthOf(props.height, room);
  if (height !== undefined) return height;
  if (props.flex || props.flexGrow || props.position === 'absolute') return room;
  if (name === 'RCTText') return LINE_HEIGHT;
  const heights = children.map((child) => heightOf(child, room));
  const content = props.flexDirection === 'row' ? Math.max(0, ...heights) : heights.reduce((sum, one) => sum + one, 0);
  return Math.max(content, lengthOf(props.minHeight, room) ?? 0);
}

/**
 * Places everything below one another. It looks like nothing, but gives lists the sizes by which they choose what to
 * draw, and every component that waits for its size gets one.
 */
export function layOut(views: DrawnView[], room: Frame, onFrame: (view: DrawnView, frame: Frame) => void): void {
  let { top } = room;
  for (const view of views) {
    const width = lengthOf(view.props.width, room.width) ?? room.width;
    const frame = { left: room.left, top, width, height: heightOf(view, room.height) };
    onFrame(view, frame);
    layOut(view.children, frame, onFrame);
    if (view.props.position !== 'absolute') top += frame.height;
  }
}
