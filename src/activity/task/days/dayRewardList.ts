import { ResPath } from '../../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ActDayRewardItem } from './ActDayRewardItem';

/** The rewards of a day side by side, in a list of `ActDayRewardItem`s. */
export const dayRewardList = (name: string, props: NodeProps): PrefabNode =>
  layoutList(
    name,
    props,
    { type: 'horizontal', spacingX: 16 },
    node(
      'reward',
      { size: [110, 110] },
      comp(ActDayRewardItem, {
        touchable: true,
        icon: ref('rewardIcon', ItemIcon),
        glow: ref('rewardGlow'),
        gotMark: ref('rewardGot'),
      }),
      node(
        'rewardGlow',
        { scale: 0.9 },
        comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' }),
      ),
      itemIcon('rewardIcon'),
      node('rewardGot', { scale: 0.8 }, picture('ui/common/got')),
    ),
    { itemComponentName: 'ActDayRewardItem' },
  );
