import { toast } from '../../../core/open/toast';
import { buy } from '../../buy';
import type { Card } from './cards';

/** What the button of a card does: it sells it, or claims what there is today. */
export function useCard(card: Card | undefined, productName: string | undefined, claim: () => void): void {
  if (!card) return;
  const { id, goodsId, rewards, isActive, isClaimed } = card;
  if (!isActive) buy(id, goodsId, { actCode: String(id), code: id, productName, reward: rewards });
  else if (isClaimed) toast.show('已领取');
  else claim();
}
