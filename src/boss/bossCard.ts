import { rankLine } from '../arena/hall/rankLine';
import { FunctionOpenMgr } from '../core/open/FunctionOpenMgr';
import { ResPath } from '../core/res/ResPath';
import { TimeMgr } from '../core/time/TimeMgr';
import { BattleType } from '../data/BattleType';
import { FeatureId } from '../data/FeatureId';
import { RankType } from '../data/RankType';
import { RedDotKey } from '../data/RedDotKey';
import type { HubEntry } from '../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../ui/state/HunterBountyConfig';
import { WorldBossModule } from './world/WorldBossModule';

const card: HubEntry = {
  funcId: FeatureId.BossEvent,
  entryName: '群魔乱舞',
  bg: ResPath.uiPath('entry/banner_boss'),
  priority: 1,
  redDotKey: RedDotKey.BossEvents,
  battleType: [BattleType.WorldBoss, BattleType.Calamity],
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.BossEvent, false);
    if (!allow) return { isOpen: false, tip1: ext.tip };
    const countdown = TimeMgr.Ins.secondsUntil([24]);
    return { isOpen: true, countdownTitle: '今日倒计时：', countdown, tip2: rankLine(RankType.WorldBossRank) };
  },
  onTap: () => WorldBossModule.Ins.openView(),
};

HunterBountyConfig.Pve.config[FeatureId.BossEvent] = card;
