import { analyticsRequests } from './analytics';
import { bannerRequests } from './banner';
import { campaignRequests } from './campaign';
import { cardRequests } from './card';
import { cartRequests } from './cart';
import { cashbackRequests } from './cashback';
import { categoryRequests } from './category';
import { couponRequests } from './coupon';
import { lotteryRequests } from './lottery';
import { nupayRequests } from './nupay';
import { orderRequests } from './order';
import { placeRequests } from './place';
import { productRequests } from './product';
import { remoteSwitchRequests } from './remoteSwitch';
import { reviewRequests } from './review';
import { usuarioRequests } from './usuario';
import { utilityRequests } from './utility';

export { PLACE_MARKET, PLACE_MARKET_SECTION_ITEMS_LIMIT } from './placeMarket';

/**
 * Every call of the app's first request style, by name. Each sends one request and yields the body of its reply as it
 * came: a refusal (`r` false with `errors`) is a normal answer. No two services may share an operation's name.
 */
export const Requests = {
  ...campaignRequests,
  ...usuarioRequests,
  ...productRequests,
  ...cartRequests,
  ...cashbackRequests,
  ...orderRequests,
  ...categoryRequests,
  ...cardRequests,
  ...couponRequests,
  ...lotteryRequests,
  ...analyticsRequests,
  ...utilityRequests,
  ...reviewRequests,
  ...bannerRequests,
  ...placeRequests,
  ...nupayRequests,
  ...remoteSwitchRequests,
};
