import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { MagicProxy } from '../../treasure/magic/MagicProxy';
import { STAR_MIN_QUALITY } from '../../treasure/magic/magicRules';
import { MagicTable } from '../../treasure/magic/magicTables';
import { UIMgr } from '../../ui/view/UIMgr';
import { type HandbookLine, HandbookState } from './HandbookLine';
import type { HandbookStars } from './HandbookStarRow';

const { canActive, canUpgrade, actived, locked } = HandbookState;

/** 神兵: each star of a weapon is activated by itself. */
export const magicLine: HandbookLine = {
  faceOf(code) {
    const row = MagicTable.get(code);
    if (!row) return undefined;
    const { name, icon, quality, handbookExp: points } = row;
    const stars = quality >= STAR_MIN_QUALITY ? starsOf(code) : undefined;
    return { code, state: stateOf(code), name, icon, quality, points, stars };
  },
  activate({ code }, onDone) {
    const starLevel = MagicModule.Ins.handbook.nextStar(code);
    if (starLevel !== undefined) MagicProxy.Ins.claimHandbook({ id: code, starLevel }, [code, onDone]);
  },
  preview: ({ code }) => void UIMgr.Ins.open('ToyPreviewPopup', ViewLayerType.Window, { magicCode: code }),
};

function stateOf(code: number): HandbookState {
  const { handbook } = MagicModule.Ins;
  if (handbook.topStar(code) === undefined) return locked;
  if (handbook.nextStar(code) === undefined) return actived;
  return handbook.isActivated(code) ? canUpgrade : canActive;
}

function starsOf(code: number): HandbookStars {
  const { handbook } = MagicModule.Ins;
  const next = handbook.nextStar(code);
  return next ? { stars: next - 1, blinks: true } : { stars: next ?? handbook.topStar(code) ?? 0 };
}
