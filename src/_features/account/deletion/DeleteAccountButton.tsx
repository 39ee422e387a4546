import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/_components';
import { colors } from '@/config/theme';

type DeleteAccountButtonProps = ButtonProps & {
  /** Something is missing: the button looks as if it could not be pressed, but a press tells what. */
  disabledStyleWithInteraction?: boolean;
};

export const DeleteAccountButton = ({ disabledStyleWithInteraction, ...button }: DeleteAccountButtonProps) => (
  <Button testID="delete-account-button" {...button} style={disabledStyleWithInteraction && styles.grey} />
);

const styles = StyleSheet.create({
  grey: { backgroundColor: colors.defaultGray20 },
});
