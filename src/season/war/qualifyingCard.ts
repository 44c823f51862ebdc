import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SDKMgr } from '../../platform/SDKMgr';
import type { HubEntry } from '../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { UIMgr } from '../../ui/view/UIMgr';
import { SeasonState } from './QualifyingEnum';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingTierModel } from './QualifyingTierModel';

const card: HubEntry = {
  funcId: FeatureId.Qualifying,
  entryName: '天命之战',
  bg: ResPath.uiPath('entry/banner_season_war'),
  priority: 7,
  redDotKey: RedDotKey.SeasonWar,
  battleType: BattleType.Qualifying,
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.Qualifying),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.Qualifying, false);
    if (!allow) return { isOpen: false, tip1: ext.tip };
    const { state, settleIn, startIn } = QualifyingTierModel.getSeasonStatus();
    if (state === SeasonState.Unopen) {
      return { isOpen: false, tip1: `${TimeMgr.Ins.formatDateTime(QualifyingTierModel.firstSeason())}开启` };
    }
    if (state === SeasonState.Rest) return { isOpen: false, countdownTitle: '赛季开始：', countdown: startIn };
    const left = QualifyingModule.Ins.info?.leftChallenges ?? 0;
    return { isOpen: true, countdownTitle: '赛季结束：', countdown: settleIn, tip2: `可挑战次数：${left}` };
  },
  onTap: () => void UIMgr.Ins.open('QualifyingView', ViewLayerType.Screen),
};

HunterBountyConfig.Pve.config[FeatureId.Qualifying] = card;
