/** What helps the player, each once a level. */
export enum AlpacaPropType {
  GetOut = 0,
  Shuffle = 1,
  Recall = 2,
}

export const alpacaProps: Readonly<Record<AlpacaPropType, { name: string; icon: string; desc: string }>> = {
  [AlpacaPropType.GetOut]: {
    name: '移出道具',
    icon: 'tiles/glove_orange',
    desc: '移出槽位里的前三张牌，之后随时取回',
  },
  [AlpacaPropType.Shuffle]: {
    name: '洗牌道具',
    icon: 'tiles/whirlwind_cyan',
    desc: '把牌堆里剩下的图案重新打乱',
  },
  [AlpacaPropType.Recall]: {
    name: '撤回道具',
    icon: 'tiles/hourglass_blue',
    desc: '把刚刚拿走的一张牌放回原处',
  },
};
