import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SDKMgr } from '../../platform/SDKMgr';
import type { HubEntry } from '../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { CanyonModule } from './CanyonModule';

const card: HubEntry = {
  funcId: FeatureId.Canyon,
  entryName: '妖邪入侵',
  bg: ResPath.uiPath('entry/banner_night_invasion'),
  priority: 2,
  redDotKey: RedDotKey.Canyon,
  battleType: BattleType.Canyon,
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.Canyon),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.Canyon, false);
    if (!allow) return { isOpen: false, tip1: ext.tip || '---' };
    const tip2 = '周一~周六开启';
    if (!CanyonModule.Ins.isRestDay) return { isOpen: true, tip1: `当前第${CanyonModule.Ins.wave}波`, tip2 };
    const countdown = TimeMgr.Ins.secondsUntil([24]);
    return { isOpen: false, tapWhenClosed: true, countdownTitle: '距离开启还剩：', countdown, tip2 };
  },
  onTap: () => void JumpMgr.Ins.jumpTo(FeatureId.Canyon),
};

HunterBountyConfig.Pve.config[FeatureId.Canyon] = card;
