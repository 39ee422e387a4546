/*
 * Plays the card gateway for the sandbox. A client takes the URL and credential from
 * `tokenizeData`, posts the card there with the credential as Basic authorization, and gets back a
 * random token with a masked number, or a decline. Both ends share the one credential made when
 * the module loads, so after a restart the data must be fetched again.
 */
import { randomBytes } from 'node:crypto';
import type { CardTokenizeData, GatewayTokenizeResult } from '../../src/records/payment';
import { fail, json, type Route } from '../server/router.ts';
import { digitsOf } from '../server/text.ts';

const PATH = '/_out/gateway';
/** New at each start, so that no credential stands in the code. */
const credential = randomBytes(18).toString('base64');

export const tokenizeData = (origin: string): CardTokenizeData => ({
  tokenizeUrl: `${origin}${PATH}`,
  tokenizeToken: credential,
});

/**
 * Its check digit is right (2 + 4 doubled = 10), so `isCardNumber` alone would accept it.
 */
const DECLINED_CARD = '4000000000000002';
const BROKEN_CARD = '4000000000000010';

/** The check digit that every card number ends in. */
function isCardNumber(digits: string): boolean {
  // From the right, each second digit is doubled, less 9 when above 9: 8 counts as 16 - 9 = 7.
  const sum = [...digits].reverse().reduce((total, digit, at) => {
    const value = Number(digit) * (at % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return digits.length >= 12 && sum % 10 === 0;
}

/** Where card numbers go instead of to the marketplace. */
export const cardGatewayRoutes: Route[] = [
  {
    method: 'POST',
    path: PATH,
    access: 'open',
    handle({ body, headers }) {
      if (headers.authorization !== `Basic ${credential}`) return fail(401);
      const digits = digitsOf(body?.pan);
      if (digits === BROKEN_CARD) return fail();
      const isAccepted = digits !== DECLINED_CARD && isCardNumber(digits) && body.expiry_mm && body.expiry_yyyy;
      if (!isAccepted) return json({ result_code: 'DECLINED' } satisfies GatewayTokenizeResult);
      return json({
        result_code: 'ACCEPTED',
        token: randomBytes(12).toString('hex'),
        truncated_card: `${digits.slice(0, 6)}******${digits.slice(-4)}`,
      } satisfies GatewayTokenizeResult);
    },
  },
];
