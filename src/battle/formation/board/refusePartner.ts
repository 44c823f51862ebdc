import { toast } from '../../../core/open/toast';
import type { TeamHeroItem } from './TeamHeroItem';

/** A void hero and the one that it is bound to never stand in one team. True when the player was told so. */
export function refusePartner(board: TeamHeroItem, uuid: string): boolean {
  const partnerOf = (hero: string) => board.heroInfoOf(hero)?.boundHeroUuid;
  const isRefused = board.posArray.some(other => other && (partnerOf(uuid) === other || partnerOf(other) === uuid));
  if (isRefused) toast.show('与其绑定的灵将已在队伍中');
  return isRefused;
}
