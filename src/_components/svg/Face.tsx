/*
 * Draws eyes, cheeks and one of four mouths for other drawings to lay on their shapes. The eyes
 * are drawn at -8 and 8, 16 apart, and the group scales that to the wanted distance: a size of 24
 * gives 1.5.
 */
import { Circle, Ellipse, G, Path } from '@/platform/drawing';
import { ink } from './ink';

type FaceProps = {
  /**
   * The point between the eyes; the mouth hangs below it.
   */
  x: number;
  y: number;
  /** Distance from eye to eye. */
  size: number;
  mood?: 'happy' | 'sad' | 'surprised' | 'asleep';
  /**
   * For eyes and mouth; the cheeks keep their pink.
   */
  color?: string;
};

/**
 * Fill, stroke and a stroke width of 0 come from the group around them, so a mouth made of a line
 * has to name its own width to be seen.
 */
const mouths = {
  happy: <Path d="M-4 3.5C-3 8.5 3 8.5 4 3.5Z" strokeLinejoin="round" strokeWidth={1.2} />,
  sad: <Path d="M-3.6 7.4C-2.4 4.4 2.4 4.4 3.6 7.4" fill="none" strokeLinecap="round" strokeWidth={1.6} />,
  surprised: <Ellipse cx={0} cy={6} rx={1.9} ry={2.4} />,
  asleep: <Path d="M-2.4 5.2C-1.4 6.6 1.4 6.6 2.4 5.2" fill="none" strokeLinecap="round" strokeWidth={1.6} />,
};

/** The small face that the things in the drawings have. */
export function Face({ x, y, size, mood = 'happy', color = ink.deep }: FaceProps) {
  return (
    <G transform={`translate(${x} ${y}) scale(${size / 16})`} fill={color} stroke={color} strokeWidth={0}>
      {[-8, 8].map((eye) =>
        mood === 'asleep' ? (
          <Path
            key={eye}
            d={`M${eye - 2.4} 0C${eye - 1.4} 2 ${eye + 1.4} 2 ${eye + 2.4} 0`}
            fill="none"
            strokeLinecap="round"
            strokeWidth={1.6}
          />
        ) : (
          <Ellipse key={eye} cx={eye} cy={0} rx={1.9} ry={2.5} />
        ),
      )}
      {mouths[mood]}
      <Circle cx={-11.5} cy={4.6} r={2.3} fill={ink.pink} opacity={0.35} />
      <Circle cx={11.5} cy={4.6} r={2.3} fill={ink.pink} opacity={0.35} />
    </G>
  );
}
