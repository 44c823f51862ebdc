import { ResPath } from '../../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { plate } from '../../../ui/prefabs/pictures';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { LotteryPrizeCell } from './LotteryPrizeCell';

/** A `LotteryPrizeCell`. A tap tells what the prize is. */
export const prizeCell = (name: string, props: NodeProps): PrefabNode =>
  node(
    name,
    props,
    comp(LotteryPrizeCell, {
      item: ref(`${name}Item`, ItemIcon),
      frame: ref(`${name}Frame`),
      light: ref(`${name}Light`, SpinePlayer),
    }),
    itemIcon(`${name}Item`, {}, { touchEnabled: true }),
    node(`${name}Frame`, { size: [126, 126], active: false }, plate('ui/common/selection')),
    node(
      `${name}Light`,
      { scale: 0.7, active: false },
      comp(SpinePlayer, { source: ResPath.effectPath('gift_burst_gold') }),
    ),
  );
