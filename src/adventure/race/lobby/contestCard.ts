import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { ResPath } from '../../../core/res/ResPath';
import { BattleType } from '../../../data/BattleType';
import { FeatureId } from '../../../data/FeatureId';
import { RedDotKey } from '../../../data/RedDotKey';
import { SDKMgr } from '../../../platform/SDKMgr';
import type { HubEntry } from '../../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../../ui/state/HunterBountyConfig';
import { AdvModule } from '../AdvModule';
import { AdvSectionTable } from '../AdvSectionTable';
import { AdvPhase, hasAdvOpened } from '../advSchedule';
import { standingOf } from './standing';

const card: HubEntry = {
  funcId: FeatureId.AdvRace,
  entryName: '除魔竞魁',
  bg: ResPath.uiPath('entry/banner_war_race'),
  priority: 9,
  redDotKey: RedDotKey.AdvPath,
  battleType: BattleType.AdvRace,
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.AdvRace),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.AdvRace, false);
    if (!allow) return { isOpen: false, tip1: ext.tip || '---' };
    const phase = AdvModule.Ins.getPhase();
    const { countdown, countdownTitle } = standingOf(phase);
    const title = phase === AdvPhase.Enrolling && hasAdvOpened() ? '报名时间：' : countdownTitle;
    return { isOpen: true, countdown, countdownTitle: title, tip2: hasAdvOpened() ? shareOf(phase) : '' };
  },
  onTap: () => void JumpMgr.Ins.jumpTo(FeatureId.AdvRace),
};

/** What the player has to do with it. */
function shareOf(phase: AdvPhase): string {
  const { isEnrolled, isBarred, stageInfo } = AdvModule.Ins;
  if (phase === AdvPhase.Closed) return '已结束';
  if (phase === AdvPhase.Challenging && isBarred) return '无法参赛';
  if (!isEnrolled) return '未报名';
  if (phase !== AdvPhase.Challenging) return '已报名';
  return `当前第${Math.min(stageInfo?.stage || 1, AdvSectionTable.store.length)}关`;
}

HunterBountyConfig.Pve.config[FeatureId.AdvRace] = card;
