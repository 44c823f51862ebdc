import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import type { TeamHeroItem } from '../board/TeamHeroItem';
import { LineupChangeKind, LineupPlaceKind } from '../lineup/LineupEnum';

type Wish = readonly [event: HeroModuleEventType, act: (...uuids: [string, string, string]) => void];

/** What the player decides in other windows, and leaves to the one that edits the team. */
export const teamWishes = (board: TeamHeroItem): readonly Wish[] => [
  [HeroModuleEventType.TakeOffHero, uuid => board.confirmRemove({ uuid, type: HeroPosChange.Normal })],
  [HeroModuleEventType.RemoveHero, uuid => board.confirmRemove({ uuid, type: HeroPosChange.Remove })],
  [
    HeroModuleEventType.ReplaceHero,
    (uuid, replaceHeroUuid) => board.confirmRemove({ uuid, type: HeroPosChange.Change, replaceHeroUuid }),
  ],
  [
    HeroModuleEventType.SwapHero,
    (uuid, originUuid, replaceHeroUuid) =>
      board.confirmRemove({ uuid, type: LineupChangeKind.Swap, originUuid, replaceHeroUuid }),
  ],
  [HeroModuleEventType.PickHero, uuid => board.confirmPut({ uuid })],
  [
    HeroModuleEventType.MapHero,
    (uuid, mapUuid) => board.confirmPut({ uuid, type: LineupPlaceKind.Resonance, mapUuid }),
  ],
  [HeroModuleEventType.MainTeamSaved, () => board.redraw()],
];
