import { Circle, Path, Svg, type SvgProps } from '@/platform/drawing';

/** A green label with a delivery scooter: the product brings free delivery along. */
export const ProductTagFreeDelivery = (props: SvgProps) => (
  <Svg width={50} height={33} viewBox="0 0 50 33" {...props}>
    <Path
      d="M16.6 1.6 1.4 14.5a2.6 2.6 0 0 0 0 4l15.2 12.9A6.6 6.6 0 0 0 20.9 33H45a5 5 0 0 0 5-5V5a5 5 0 0 0-5-5H20.9c-1.6 0-3.1.6-4.3 1.6z"
      fill="#0E9347"
    />
    <Path
      d="M14.5 9.5h8.6c.6 0 1 .4 1 1v6.9H13.5v-6.9c0-.6.4-1 1-1zM13 21.8c0-2 1.6-3.4 3.6-3.4h9.8l4.6-.1 2.2-3-1.6-4.4h-3V9h4.4l3.6 9.3c1.9.3 3.4 1.6 3.9 3.5h-2.2a3.4 3.4 0 0 0-6.4 0h-9.6a3.4 3.4 0 0 0-6.4 0z"
      fill="#fff"
    />
    <Circle cx={19.1} cy={23} r={2.2} fill="#fff" />
    <Circle cx={35.1} cy={23} r={2.2} fill="#fff" />
  </Svg>
);
