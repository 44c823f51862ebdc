import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { scheduleOf } from '../../core/open/FeatureScheduleTable';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import { SDKMgr } from '../../platform/SDKMgr';
import type { HubEntry } from '../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { UIMgr } from '../../ui/view/UIMgr';
import { rankLine } from '../hall/rankLine';
import { seasonLeft } from './season';

const card: HubEntry = {
  funcId: FeatureId.Duel,
  entryName: '斗法大会',
  bg: ResPath.uiPath('entry/banner_arena'),
  priority: 1,
  redDotKey: RedDotKey.DuelHall,
  battleType: [BattleType.Duel, BattleType.CrossDuel],
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.Duel),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.Duel, false);
    if (!allow) return { isOpen: false, tip1: ext.tip };
    const [window] = scheduleOf(FeatureId.Duel);
    const countdown = window && Math.ceil(seasonLeft(TimeMgr.Ins.serverTime(false), window));
    return { isOpen: true, countdownTitle: '赛季结束：', countdown, tip2: rankLine(RankType.DuelRank) };
  },
  onTap: () => void UIMgr.Ins.open('DuelHallView', ViewLayerType.Screen),
};

HunterBountyConfig.Pve.config[FeatureId.Duel] = card;
