import { TAX_SERVICE } from '@/config/constants';
import type { TaxServiceConfig } from '@/records';
import { roundToCents, toCents } from './money';

type Order = {
  subtotal?: number;
  deliveryPrice?: number;
  taxServiceConfig?: Pick<TaxServiceConfig, 'type' | 'value'> & {
    /** An empty record means the same as none. */
    configMinimumOrder?: Partial<NonNullable<TaxServiceConfig['configMinimumOrder']>>;
  };
};

/** A place's service fee in reais; 0 when none is due. */
export function calculateTaxService({ subtotal, deliveryPrice, taxServiceConfig }: Order): number {
  if (!Number.isFinite(subtotal) || !Number.isFinite(deliveryPrice) || !taxServiceConfig) return 0;
  const base = Number(subtotal) + Number(deliveryPrice);
  const { type, value, configMinimumOrder } = taxServiceConfig;
  if (!isDue(toCents(base), configMinimumOrder)) return 0;
  return roundToCents(type === TAX_SERVICE.TYPE_TAX_SERVICE.PERCENTAGE ? (base * value) / 100 : value);
}

function isDue(baseCents: number, rule: NonNullable<Order['taxServiceConfig']>['configMinimumOrder']): boolean {
  if (!rule || Object.keys(rule).length === 0) return true;
  const { ABOVE, BELOW } = TAX_SERVICE.TYPE_BILLING_FOR_MINIMUM_ORDER;
  const limitCents = toCents(Number(rule.value));
  if (rule.billingType === ABOVE) return baseCents > limitCents;
  return rule.billingType === BELOW && baseCents < limitCents;
}
