import type { ReactElement, ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { normalizeWidPx, tipografy } from '@/config/theme';
import { Button, type ButtonProps } from '../button';
import { Text } from '../text';
import { Dialog, type DialogProps } from './Dialog';

type DialogWarningProps = Pick<
  DialogProps,
  'visible' | 'handleClose' | 'isHandleCloseDisabled' | 'scrollEnabled' | 'position' | 'testID'
> & {
  /** A picture, drawn above the title. */
  svg?: ReactElement;
  title: string;
  /** Without it: purple at the bottom, red in the centre. */
  titleColor?: 'purple' | 'red';
  titleStyle?: StyleProp<TextStyle>;
  /** Free content between title and description. */
  descriptionElement?: ReactNode;
  /** A text, or a text with runs of its own style. */
  description?: ReactNode;
  primaryButton?: ButtonProps;
  secondaryButton?: ButtonProps;
};

const titleColors = { purple: 'brand20', red: 'newBrandRed' } as const;

/** The app's standard message or question. A button runs its own action only: closing is the owner's business. */
export function DialogWarning({
  visible,
  handleClose,
  isHandleCloseDisabled,
  scrollEnabled,
  position = 'bottom',
  testID,
  svg,
  title,
  titleColor = position === 'center' ? 'red' : 'purple',
  titleStyle,
  descriptionElement,
  description,
  primaryButton,
  secondaryButton,
}: DialogWarningProps) {
  // On a small phone, or with large letters, the texts scroll and the buttons stay within reach.
  const Texts = scrollEnabled ? View : ScrollView;
  return (
    <Dialog
      visible={visible}
      handleClose={handleClose}
      isHandleCloseDisabled={isHandleCloseDisabled}
      scrollEnabled={scrollEnabled}
      hasOwnScroll={!scrollEnabled}
      position={position}
      testID={testID}
      aria-label={title}
    >
      <Texts keyboardShouldPersistTaps="handled" style={styles.texts}>
        {svg && <View style={styles.picture}>{svg}</View>}
        <Text face="montserratBold" color={titleColors[titleColor]} style={[styles.title, titleStyle]}>
          {title}
        </Text>
        {descriptionElement}
        {description && (
          <Text look="small" style={styles.description}>
            {description}
          </Text>
        )}
      </Texts>
      {primaryButton && <Button {...primaryButton} style={[styles.primaryButton, primaryButton.style]} />}
      {secondaryButton && <Button colorScheme="transparentPurple" {...secondaryButton} />}
    </Dialog>
  );
}

const gap = normalizeWidPx(16);

const styles = StyleSheet.create({
  texts: { flexGrow: 0, flexShrink: 1, marginBottom: gap },
  picture: { alignItems: 'center', marginBottom: gap },
  title: {
    marginBottom: normalizeWidPx(12),
    textAlign: 'center',
  },
  description: {
    textAlign: 'center',
    lineHeight: tipografy.sizeMiniBody * 1.5,
  },
  primaryButton: { marginBottom: normalizeWidPx(4) },
});
