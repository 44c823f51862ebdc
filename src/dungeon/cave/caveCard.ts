import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SDKMgr } from '../../platform/SDKMgr';
import type { HubEntry } from '../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { UIMgr } from '../../ui/view/UIMgr';
import { caves, isOpenToday, untilMidnight } from './caveDays';
import { DemonCaveModule } from './DemonCaveModule';

const card: HubEntry = {
  funcId: FeatureId.DemonCave,
  entryName: '血战魔窟',
  bg: ResPath.uiPath('entry/banner_cavern_demon'),
  priority: 2,
  redDotKey: RedDotKey.DemonCave,
  battleType: BattleType.DemonCave,
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.DemonCave),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.DemonCave, false);
    if (!allow || !caves().some(isOpenToday)) return { isOpen: allow, tip1: ext.tip || '---' };
    return {
      isOpen: true,
      countdownTitle: '重置倒计时:',
      countdown: untilMidnight(),
      tip2: `可挑战次数:${DemonCaveModule.Ins.cTimes}`,
    };
  },
  onTap: () => void UIMgr.Ins.open('DemonCaveView', ViewLayerType.Screen),
};

HunterBountyConfig.Pve.config[FeatureId.DemonCave] = card;
