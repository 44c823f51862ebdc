import { achievements, addBoards } from '../arena/rank/RankBoardConfig';
import { CalamityModule } from './calamity/CalamityModule';
import { WorldBossModule } from './world/WorldBossModule';

addBoards({
  WorldBossRewardBoard: [achievements(['伤害', '奖励'], () => WorldBossModule.Ins.dailyRewardRows())],
  CalamityRewardBoard: [achievements(['伤害', '奖励'], () => CalamityModule.Ins.dailyRewardRows())],
});
