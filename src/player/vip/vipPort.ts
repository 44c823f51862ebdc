import { port } from '../../engine/port';

/** What the VIP window needs of the shop, which fills it. */
export const vipPort = port({
  /** Of that VIP level. The shop looks whether the player can pay. */
  buyGift: (_level: number): void => {},
  openRecharge: (): void => {},
});
