import { MarketKind, type SentGoods } from './PayGoods';

/** 60 ingots for 6 yuan, unless the fields say otherwise. */
export const sampleGoods = (fields: Partial<SentGoods> = {}): SentGoods => ({
  code_id: 1,
  is_show: 1,
  kind: MarketKind.Ingots,
  name: '60元宝',
  price: 6,
  diamond: 60,
  ...fields,
});
