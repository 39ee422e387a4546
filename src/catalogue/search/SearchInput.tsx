/*
 * Draws a text field with a search icon, and on request a button inside it that clears and one
 * beside it that cancels. Text and visibility come in as props and presses go out through the two
 * handlers, so nothing here changes the text. The owner reaches the native input through the
 * handle, for which the component keeps its own ref.
 */
import { type ComponentProps, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { ButtonIcon, Icon, Text, TextField, Touchable } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx, tipografy, touchHeight } from '@/config/theme';

export type SearchInputHandle = { input: TextInputInstance | null };

/**
 * The field's own `ref` is left out because this component's gives a handle with `input` in it,
 * not the input itself.
 */
type SearchInputProps = Omit<ComponentProps<typeof TextField>, 'ref'> & {
  ref?: Ref<SearchInputHandle>;
  /** Offers "cancelar" beside the field. */
  cancelFocusButtonVisible?: boolean;
  /**
   * Not derived from the text: the owner has to switch it off when the field is empty.
   */
  clearSearchButtonVisible?: boolean;
  handleClearSearch?: () => void;
  handleCancelSearch?: () => void;
};

/** Where products and places are searched. The owner keeps the text, and decides what the buttons do. */
export function SearchInput({
  ref,
  cancelFocusButtonVisible = false,
  clearSearchButtonVisible = false,
  handleClearSearch,
  handleCancelSearch,
  ...field
}: SearchInputProps) {
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(
    ref,
    () => ({
      // A getter, since the handle is made once: each read gives the input mounted at that moment,
      // or null when there is none.
      get input() {
        return input.current;
      },
    }),
    [],
  );
  // In the field, props before the spread are defaults that the owner can replace; a `style`
  // passed in replaces `styles.field` whole instead of adding to it. `ref` comes after the spread,
  // so that the handle keeps pointing at this input.
  return (
    <View style={styles.row}>
      <View style={styles.box}>
        <Icon name="search" size={normalizeWidPx(22)} color={colors.brand20} />
        <TextField
          accessibilityLabel={field.placeholder}
          returnKeyType="search"
          autoCorrect={false}
          autoCapitalize="none"
          placeholderTextColor={colors.defaultGray70}
          style={styles.field}
          {...field}
          ref={input}
        />
        {clearSearchButtonVisible && (
          <ButtonIcon
            aria-label="Limpar busca"
            icon="cancel"
            iconSize={normalizeWidPx(20)}
            iconColor={colors.defaultGray20}
            onPress={handleClearSearch}
            style={styles.clear}
          />
        )}
      </View>
      {cancelFocusButtonVisible && (
        <Touchable onPress={handleCancelSearch} style={styles.cancel}>
          <Text look="label" face="montserratSemiBold" color="brand20">
            cancelar
          </Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * Shared by the box, the cancel button and the clear button's width, so they stay aligned when it
 * changes.
 */
const HEIGHT = touchHeight(44);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4) },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
    paddingLeft: normalizeWidPx(12),
    borderRadius: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingLeft: normalizeWidPx(8),
    paddingRight: normalizeWidPx(12),
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
    // Phones shorten a long placeholder by themselves.
    ...({ textOverflow: 'ellipsis' } as object),
  },
  clear: { alignItems: 'center', justifyContent: 'center', width: HEIGHT, height: '100%' },
  cancel: { justifyContent: 'center', height: HEIGHT, paddingHorizontal: normalizeWidPx(8) },
});
