import { CurrencyType } from '../../core/enums/CurrencyType';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EntityType } from '../../data/EntityType';
import { VirtualItemType } from '../../data/VirtualItemType';
import { SummonModule } from '../../hero/summon/SummonModule';
import { RewardEntityList } from '../../net/entity/RewardEntityList';
import type { AgainConfig } from '../../ui/common/reward/AgainConfig';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import { BagProxy } from '../BagProxy';

/** What came out of some talismans of one kind. The bag has credited it. */
export interface TalismanResult {
  rewards: RewardEntityList;
  count: number;
  /** The talisman's, as an item. */
  code: number;
}

const MOST_AT_ONCE = 10;
/** Milliseconds between two taps that count. */
export const TAP_PAUSE = 300;

/** How many are opened by one tap. */
export const countToOpen = (code: number): number => Math.min(MOST_AT_ONCE, BagModule.Ins.itemCount(code));

export function openTalisman(code: number, onResult: (result?: TalismanResult) => void): void {
  const count = countToOpen(code);
  const show = (results?: RewardEntityList) => onResult(results && { rewards: withoutPoints(results), count, code });
  BagProxy.Ins.useWithResults({ code, num: count }, [{ customShow: true, onResult: show, onFailed: () => onResult() }]);
}

/** The points have a bar of their own. */
function withoutPoints(results: RewardEntityList): RewardEntityList {
  const others = new RewardEntityList();
  for (const entity of results.entites) {
    const { kind, code } = entity;
    const isPoints =
      (kind === EntityType.Currency && code === CurrencyType.TalismanPoint) ||
      (kind === EntityType.Exp && code === VirtualItemType.TalismanPoints);
    if (!isPoints) others.add(entity);
  }
  return others;
}

/** With `again` the window offers to open more of the same kind. */
export function showResult({ rewards, code }: TalismanResult, again?: () => void): void {
  for (const entity of rewards.entites) SummonModule.Ins.markHeroReveal(entity);
  const againCfg: AgainConfig | undefined = again && {
    getTip1: () => '确 定',
    getTip2: () => againText(BagModule.Ins.itemCount(code)),
    drawAgain: times => (times === 1 ? UIMgr.Ins.close(RewardPopup) : again()),
  };
  UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards, againCfg });
}

function againText(owned: number): string {
  if (owned > MOST_AT_ONCE) return `再开${MOST_AT_ONCE}次符咒`;
  return owned > 0 ? `再开${owned}符咒` : '';
}
