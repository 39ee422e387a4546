/** Of white cards and fields that lie on a page. */
export const CARD_SHADOW = '0 2px 8px rgba(0, 0, 0, 0.08)';
