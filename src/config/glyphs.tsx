import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

/**
 * The drawings of each icon font that the app uses. The whole tables, from which a further one takes its code, lie in the
 * package of the fonts, under `glyphmaps`: they would be the largest code of a start.
 */
const SETS = {
  material: {
    add: 0xe145,
    approval: 0xe982,
    'arrow-back': 0xe5c4,
    'arrow-back-ios-new': 0xe2ea,
    'arrow-drop-down': 0xe5c5,
    'arrow-drop-up': 0xe5c7,
    'arrow-forward': 0xe5c8,
    'arrow-forward-ios': 0xe5e1,
    'attach-file': 0xe226,
    'attach-money': 0xe227,
    badge: 0xea67,
    cancel: 0xe5c9,
    'card-giftcard': 0xe8f6,
    chat: 0xe0b7,
    'chat-bubble-outline': 0xe0cb,
    check: 0xe5ca,
    'chevron-left': 0xe5cb,
    'chevron-right': 0xe5cc,
    clear: 0xe14c,
    close: 0xe5cd,
    'cloud-off': 0xe2c1,
    'confirmation-number': 0xe638,
    'content-copy': 0xe14d,
    'credit-card': 0xe870,
    delete: 0xe872,
    'delete-outline': 0xe92e,
    'done-all': 0xe877,
    error: 0xe000,
    'error-outline': 0xe001,
    event: 0xe878,
    'expand-less': 0xe5ce,
    'expand-more': 0xe5cf,
    favorite: 0xe87d,
    'favorite-border': 0xe87e,
    feed: 0xf009,
    feedback: 0xe87f,
    'filter-list': 0xe152,
    handshake: 0xebcb,
    'help-outline': 0xe8fd,
    history: 0xe889,
    home: 0xe88a,
    image: 0xe3f4,
    info: 0xe88e,
    'info-outline': 0xe88f,
    'ios-share': 0xe6b8,
    'keyboard-arrow-down': 0xe313,
    'keyboard-arrow-up': 0xe316,
    'keyboard-double-arrow-down': 0xead0,
    'local-fire-department': 0xef55,
    'local-offer': 0xe54e,
    'location-off': 0xe0c7,
    lock: 0xe897,
    loyalty: 0xe89a,
    'mail-outline': 0xe0e1,
    menu: 0xe5d2,
    'mobile-friendly': 0xe200,
    'monetization-on': 0xe263,
    'more-vert': 0xe5d4,
    'near-me': 0xe569,
    'near-me-disabled': 0xf1ef,
    notifications: 0xe7f4,
    'open-in-new': 0xe89e,
    paid: 0xf041,
    payments: 0xef63,
    person: 0xe7fd,
    phone: 0xe0cd,
    'phone-iphone': 0xe325,
    'photo-camera': 0xe412,
    place: 0xe55f,
    'privacy-tip': 0xf0dc,
    receipt: 0xe8b0,
    refresh: 0xe5d5,
    remove: 0xe15b,
    'remove-shopping-cart': 0xe928,
    restaurant: 0xe56c,
    savings: 0xe2eb,
    scale: 0xeb5f,
    schedule: 0xe8b5,
    search: 0xe8b6,
    send: 0xe163,
    share: 0xe80d,
    shield: 0xe9e0,
    'shopping-basket': 0xe8cb,
    'shopping-cart': 0xe8cc,
    'signal-wifi-off': 0xe1da,
    smartphone: 0xe32c,
    sms: 0xe625,
    star: 0xe838,
    'star-border': 0xe83a,
    'star-half': 0xe839,
    store: 0xe8d1,
    storefront: 0xea12,
    'swap-horiz': 0xe8d4,
    sync: 0xe627,
    'thumb-down': 0xe8db,
    'thumb-up': 0xe8dc,
    visibility: 0xe8f4,
    'visibility-off': 0xe8f5,
    work: 0xe8f9,
  },
  /** The brands that Material lacks, and the icons of the tab bar. */
  fontAwesome: {
    bars: 0xf0c9,
    'caret-down': 0xf0d7,
    search: 0xf002,
    times: 0xf00d,
    'times-circle': 0xf057,
    whatsapp: 0xf232,
  },
} as const;

export type IconSet = keyof typeof SETS;
export type GlyphName<S extends IconSet = 'material'> = keyof (typeof SETS)[S];

/** To be loaded with the text fonts, so that no icon comes in late. */
export const iconFonts: Record<IconSet, number> = {
  material: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
  fontAwesome: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
};

type GlyphProps<S extends IconSet> = Omit<TextProps, 'children'> & {
  set?: S;
  name: GlyphName<S>;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
};

/** Only a drawing. Screens take the kit's `Icon`, which can be a button too. */
export const Glyph = <S extends IconSet = 'material'>({ set, name, size, color, style, ...rest }: GlyphProps<S>) => (
  <Text
    allowFontScaling={false}
    selectable={false}
    {...rest}
    style={[{ fontSize: size, color }, style, styles[set ?? 'material']]}
  >
    {String.fromCodePoint((SETS[set ?? 'material'] as Record<GlyphName<S>, number>)[name])}
  </Text>
);

const styles = StyleSheet.create({
  material: { fontFamily: 'material', fontWeight: 'normal', fontStyle: 'normal' },
  fontAwesome: { fontFamily: 'fontAwesome', fontWeight: 'normal', fontStyle: 'normal' },
});
