import { logError } from '@/services/logging/log';

import { pluralize } from './numbers';

export type OfferValue = {
  quantity: number;
  unit: string;
};

function countOf(quantity: number, word: string): string {
  return `${quantity} ${quantity > 1 ? `${word}s` : word}`;
}

/** An offer's value as members read it: "$25", "2 syringes", "Double Points". */
export function promotionValue({ quantity, unit }: OfferValue): string {
  switch (unit.toLowerCase()) {
    case 'dollar':
    case 'dollars':
      return `$${quantity}`;
    case 'cent':
    case 'cents':
      return `$${quantity / 100}`;
    case 'unit':
    case 'units':
      return countOf(quantity, 'unit');
    case 'syringe':
    case 'syringes':
      return countOf(quantity, 'syringe');
    case 'product':
    case 'products':
      return countOf(quantity, 'product');
    case 'ml':
      return `${quantity} mL`;
    case 'point-bonus':
      return `+${quantity} Points`;
    case 'point-multiplier':
      return quantity === 2 ? 'Double Points' : `${quantity}x Points`;
    default: {
      const error = `Missing Promotion Value conversion for unit: ${unit}`;
      logError(error, {
        tags: {
          action: 'Formatting promotion value',
          businessFunction: 'promotion',
          error,
          component: 'Promotion formatter',
        },
      });
      return `${quantity} ${unit}`;
    }
  }
}

export function dollarValue({ quantity, unit }: OfferValue): number {
  switch (unit) {
    case 'dollar':
    case 'dollars':
      return quantity;
    case 'cent':
    case 'cents':
      return quantity / 100;
    default:
      throw new Error(`Missing dollarValue conversion for unit: ${unit}`);
  }
}

export const PROMOTION_UNITS = [
  'dollar',
  'cent',
  'syringe',
  'product',
  'ml',
  'point-multiplier',
  'point-bonus',
  'unit',
  'units',
] as const;

type PromotionUnit = (typeof PROMOTION_UNITS)[number];

export function includesPromotionUnit(unit: string): unit is PromotionUnit {
  return (PROMOTION_UNITS as readonly string[]).includes(unit);
}

export function isCurrencyPromotionUnit(unit: string): boolean {
  return unit === 'dollar' || unit === 'cent';
}

export function isPointsPromotionUnit(unit: string): boolean {
  return unit === 'point-multiplier' || unit === 'point-bonus';
}

/** The older offer text, which knows only the units of `PROMOTION_UNITS`. */
export function getPromotionDisplayValue({ quantity, unit }: OfferValue): string {
  if (!includesPromotionUnit(unit)) {
    console.error(`Missing Promotion Value conversion for unit: ${unit}`);
    return '';
  }
  switch (unit) {
    case 'dollar':
      return `$${quantity}`;
    case 'cent':
      return getPromotionCentsDisplayValue(quantity);
    case 'syringe':
    case 'product':
      return `${quantity} ${pluralize(unit, quantity)}`;
    case 'point-bonus':
      return `${quantity} ${pluralize('point', quantity)}`;
    case 'point-multiplier':
      return `${quantity}x points`;
    case 'ml':
      return `${quantity} mL`;
    case 'unit':
    case 'units':
      return `${quantity} ${pluralize('unit', quantity)}`;
  }
}

export function getPromotionCentsDisplayValue(cents: number): string {
  return `$${cents / 100}`;
}
