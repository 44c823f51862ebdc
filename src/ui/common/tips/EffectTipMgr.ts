import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { ResPath } from '../../../core/res/ResPath';
import type { Skeleton } from '../../../engine/components/Skeleton';
import { UIMgr } from '../../view/UIMgr';
import { type EffectTip, EffectTipView, type TipBatch, TipKind } from './EffectTipView';

/** What the celebration that several screens share shows on each of them, by bone. */
const celebrations: Readonly<Record<string, readonly string[]>> = {
  FriendPetWorkRewardPopup: ['chongwu', 'zi'],
  GuildWarResultPopup: ['gougou', 'zi_guild'],
  ActChapterShopView: ['gougou', 'zi_shop'],
  EssenceGearLevelUpPopup: ['yugang', 'zi_gear'],
};
const shared = new Set(Object.values(celebrations).flat());

/** Plays short effects over the game: skeletons, and prefabs that know themselves when they are over. */
export class EffectTipMgr {
  static show(items: readonly EffectTip[]): void {
    EffectTipMgr.showTips({ items });
  }

  static showTips(batch: TipBatch): void {
    const view = UIMgr.Ins.getView(EffectTipView) ?? UIMgr.Ins.open(EffectTipView, ViewLayerType.PopTip);
    view?.addTips(batch);
  }

  static showPowerChange(add: number, total: number): void {
    const source = ResPath.prefabPath('FightPowerTip');
    EffectTipMgr.show([{ kind: TipKind.prefab, source, params: { add, total } }]);
  }

  /** Leaves of the celebration what belongs to that screen, by its class name. */
  static showBones(skeleton: Skeleton, screen: string): void {
    const shown = celebrations[screen] ?? [];
    for (const name of shared) {
      const bone = skeleton.bone(name);
      if (bone) bone.active = shown.includes(name);
    }
  }
}
