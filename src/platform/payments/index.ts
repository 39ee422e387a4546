import { NativeModules } from 'react-native';
import type { PaymentClient } from './types';

export * from './types';

type NativeClient = {
  tokenizeCard: PaymentClient['tokenizeCard'];
  googlePay(options: object): ReturnType<PaymentClient['googlePay']>;
};

/** Fails in a build without the company's client: nothing here makes up a nonce. */
function nativeClient(): NativeClient {
  const client: NativeClient | undefined = NativeModules.Braintree;
  if (!client) throw new Error('This build has no payment client');
  return client;
}

export const paymentClient: PaymentClient = {
  tokenizeCard: async (card) => nativeClient().tokenizeCard(card),
  googlePay: async () => nativeClient().googlePay({}),
};
