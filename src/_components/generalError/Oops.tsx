import { colors } from '@/config/theme';
import { G, Path, Svg, type SvgProps } from '@/platform/drawing';

/** All letters are made of rings, bars and bows, so that they can be drawn fatter or leaner by `growth`. */
function word(growth: number): string {
  const thick = 4 + growth;
  return [
    ring(17.4, 22, 15.9 + growth, 6.6 - growth),
    ring(48.6, 26.5, 12 + growth, 4 - growth),
    ring(76.5, 26.5, 12 + growth, 4 - growth),
    bar(68.5, 26.5, 48.5, thick),
    bows(99.2, 26.5, 4.7, 3.2 + growth),
    bar(115.5, 10.5, 23.5, thick),
    bar(115.5, 34.2, 34.4, thick),
  ].join('');
}

function ring(x: number, y: number, outer: number, inner: number): string {
  const circle = (radius: number, direction: 0 | 1) => {
    const half = `a${radius} ${radius} 0 1 ${direction}`;
    return `M${x - radius} ${y}${half} ${2 * radius} 0${half} ${-2 * radius} 0z`;
  };
  return circle(outer, 1) + circle(inner, 0);
}

function bar(x: number, top: number, bottom: number, half: number): string {
  const end = `a${half} ${half} 0 1 1`;
  return `M${x - half} ${top}${end} ${2 * half} 0V${bottom}${end} ${-2 * half} 0z`;
}

/** The letter s: one open bow above the other, `half` of a stroke on either side of `radius`. */
function bows(x: number, y: number, radius: number, half: number): string {
  const outer = radius + half;
  const inner = radius - half;
  const opening = (35 * Math.PI) / 180;
  const tip = (distance: number, side: 1 | -1) =>
    `${x + side * distance * Math.cos(opening)} ${y - side * (radius + distance * Math.sin(opening))}`;
  const end = `A${half} ${half} 0 0 0`;
  return [
    `M${tip(outer, 1)}A${outer} ${outer} 0 1 0 ${x} ${y + half}`,
    `A${inner} ${inner} 0 1 1 ${tip(inner, -1)}${end} ${tip(outer, -1)}`,
    `A${outer} ${outer} 0 1 0 ${x} ${y - half}`,
    `A${inner} ${inner} 0 1 1 ${tip(inner, 1)}${end} ${tip(outer, 1)}z`,
  ].join('');
}

const letters = word(0);
const outlineOuter = word(0.45);
const outlineInner = word(-0.45);

export function Oops(props: SvgProps) {
  return (
    <Svg width={126} height={57} viewBox="0 0 126 57" role="img" aria-label="Oops!" {...props}>
      <G transform="translate(2.4 2.6)">
        <Path d={outlineOuter} fill="#5D2E8F" />
        <Path d={outlineInner} fill={colors.white} />
      </G>
      <Path d={letters} fill="#E0457B" />
    </Svg>
  );
}
