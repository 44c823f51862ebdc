import { LaneType } from '../GuildWarConst';

/** 上路, 中路, 下路 */
export const laneTexts: Readonly<Record<LaneType, string>> = {
  [LaneType.Top]: '上路',
  [LaneType.Mid]: '中路',
  [LaneType.Bot]: '下路',
};
