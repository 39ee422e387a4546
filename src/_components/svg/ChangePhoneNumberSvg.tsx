import { Path, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';
import { Phone } from './Phone';

/** A phone that gives one number away for another. */
export const ChangePhoneNumberSvg = (props: SvgProps) => (
  <Svg width={67} height={118} viewBox="-3 -1 70 126" {...props}>
    <Phone x={0} y={0} screenColor={ink.mist}>
      <Path
        d="M16 54H46M38 45L47 54L38 63"
        fill="none"
        stroke={ink.brand}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={5}
      />
      <Path
        d="M48 80H18M26 71L17 80L26 89"
        fill="none"
        stroke={ink.sun}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={5}
      />
    </Phone>
  </Svg>
);
