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
        // Smaller letters could not be read on a narrow phone. The times are the smallest texts.
        fontSize: Math.max(size === 'small' ? 9 : 10, toPx(fontSizes[size])),
        lineHeight: Math.max(11, toPx(lineHeights[size])),
      },
      style,
    ]}
  />
);
