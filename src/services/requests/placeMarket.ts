/** How many products each section of a market place shows. */
export const PLACE_MARKET_SECTION_ITEMS_LIMIT = 7;

/** The promotions section is put in front by the app; the server's own sections are told from it by this id. */
export const PLACE_MARKET = { PROMOTION_SECTION_ID: 'promotion-section-key-id-494381' } as const;
