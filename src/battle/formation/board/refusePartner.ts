import { toast } from '../../../core/open/toast';
import { HeroModule } from '../../../hero/HeroModule';
import type { TeamHeroItem } from './TeamHeroItem';

/** A void hero and the one that it is bound to never stand in one team. True when the player was told so. */
export function refusePartner(board: TeamHeroItem, uuid: string): boolean {
  const partner = HeroModule.Ins.boundMap.get(uuid) ?? board.heroInfoOf(uuid)?.boundHeroUuid ?? '';
  const isRefused = board.posOf(partner) > 0;
  if (isRefused) toast.show('与其绑定的灵将已在队伍中');
  return isRefused;
}
