import { RegionFormat } from '../../core/text/RegionFormat';
import { SDKMgr } from '../../platform/SDKMgr';
import type { SentGoods } from './PayGoods';

/** As it is written where the player lives: "6元". */
export function priceText({ price, showPrice, priceText: written }: SentGoods): string {
  const { priceRate, currencyText } = SDKMgr.Ins;
  const region = RegionFormat.getInstance();
  if (written && region.getLang() !== 'TW') return written;
  const shown = (written ? price : showPrice || price) * priceRate;
  return region.formatPrice(Number(shown.toFixed(2)), currencyText);
}
