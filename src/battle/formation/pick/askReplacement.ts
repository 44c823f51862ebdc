import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import type { Hero } from '../../../net/records/Hero';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { TeamHeroItem } from '../board/TeamHeroItem';

/** For teams of heroes that only their window knows: who takes the hero's place, or does it just leave? */
export function askReplacement(board: TeamHeroItem, uuid: string, heroes: readonly Hero[]): void {
  UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, {
    heroUuid: uuid,
    heroes,
    heroLookup: (other: string) => heroes.find(hero => hero.uuid === other),
    posFun: (other: string) => board.posOf(other),
    onRemove: () => board.confirmRemove({ uuid, type: HeroPosChange.Normal }),
    onSelect: (replaceHeroUuid: string) => board.confirmRemove({ uuid, type: HeroPosChange.Change, replaceHeroUuid }),
  });
}
