import { ResPath } from '../../../core/res/ResPath';

/** By the place of the kind. */
export const bountyLooks = [
  { name: '唤灵悬赏', caption: '累计唤灵', tips: '唤灵次数进度', aim: '召唤灵将', words: 'night' },
  { name: '符咒悬赏', caption: '累计积分', tips: '符咒积分进度', aim: '获得符咒积分', words: 'forest' },
  { name: '元宝悬赏', caption: '累积元宝', tips: '元宝消耗进度', aim: '消耗元宝', words: 'autumn' },
].map(({ words, ...look }) => ({ ...look, scene: ResPath.uiPath(`bg/${words}_surroundings`) }));
