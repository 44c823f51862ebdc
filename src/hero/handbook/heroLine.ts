import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { HeroJobInfo } from '../../data/HeroClass';
import { Quality } from '../../data/Quality';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { type HeroRow, HeroTable } from '../HeroTable';
import { SoulCastState } from '../soul/SoulCastState';
import { type HandbookLine, HandbookState } from './HandbookLine';
import type { HandbookStars } from './HandbookStarRow';

const { canActive, canUpgrade, actived, locked } = HandbookState;

/** From this stage of soul casting on a hero is golden, whatever it was before. */
const GOLDEN_STAGE = 30;

/** Each star of a hero is activated by itself, and then each realm of its soul casting. */
export const heroLine: HandbookLine = {
  /** Of the hero's kind. */
  faceOf(entryCode) {
    const heroes = HeroModule.Ins;
    const first = HeroTable.get(entryCode);
    if (!first) return undefined;
    const owned = heroes.heroOfKind(first.heroKind);
    const pending = owned ? heroes.lowestUnactivatedCode(entryCode) : 0;
    // A void hero has the stars of whom it is bound to, and only its first code counts.
    const row = (!first.bindType && HeroTable.get(pending || owned?.code || 0)) || first;
    const stage = pendingStage(row);
    let state = locked;
    if (pending) state = heroes.isKindUnactivated(pending) ? canActive : canUpgrade;
    else if (owned) state = stage ? canUpgrade : actived;
    const look = heroes.modelRowOf(row.code);
    return {
      code: row.code,
      state,
      name: look?.name ?? '',
      icon: look?.avatar ?? '',
      quality: heroes.kindTransformLevel(row.heroKind) >= GOLDEN_STAGE ? Quality.Gold : row.quality,
      points: row.bookScore,
      classIcon: HeroJobInfo[row.heroClass]?.icon,
      stars: row.bindType ? undefined : starsOf(row, state, stage),
    };
  },
  activate({ code }, onDone) {
    const transformLevel = pendingStage(HeroTable.get(code)!);
    HeroProxy.Ins.claimKindReward({ code, transformLevel }, [code, onDone]);
  },
  preview: ({ code }) => void UIMgr.Ins.open('HeroPreviewPopup', ViewLayerType.Window, { code }),
};

/** The stage of soul casting that can be activated, once all stars are; else 0. */
function pendingStage({ code, heroKind }: HeroRow): number {
  return HeroModule.Ins.isNotActivated(code) ? 0 : HeroModule.Ins.nextTransformReward(heroKind);
}

function starsOf({ heroKind, initStar }: HeroRow, state: HandbookState, stage: number): HandbookStars {
  const heroes = HeroModule.Ins;
  const realmOf = SoulCastState.realmOf;
  if (state === canUpgrade && stage) return { stars: realmOf(stage) - 1, isSoul: true, blinks: true };
  if (state === canUpgrade) return { stars: Math.max(0, initStar - 1), blinks: initStar > 0 };
  if (!heroes.kindTransformLevel(heroKind)) return { stars: initStar };
  return { stars: realmOf(heroes.lastTransformReward(heroKind)), isSoul: true };
}
