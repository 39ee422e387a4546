import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { colors, fontFamilies, fontSizes, lineHeights, toPx } from './theme';

type ChatTextProps = ComponentProps<typeof Text> & {
  size: keyof typeof fontSizes;
  family?: keyof typeof fontFamilies;
  color?: keyof typeof colors;
};

/** Every text of the chat. */
export const ChatText = ({
  size,
  family = 'medium',
  color = 'neutralColorLowLightest',
  style,
  ...rest
}: ChatTextProps) => (
  <Text
    allowFontScaling={false}
    {...rest}
    style={[
      {
        color: colors[color],
        fontFamily: fontFamilies[family],
        fontSize: toPx(fontSizes[size]),
        lineHeight: toPx(lineHeights[size]),
      },
      style,
    ]}
  />
);
