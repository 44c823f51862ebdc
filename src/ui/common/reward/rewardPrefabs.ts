import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { IconClickType } from '../../../net/entity/IconClickType';
import { LayoutListView } from '../../list/LayoutListView';
import { fill } from '../../prefabs/layouts';
import { layoutList } from '../../prefabs/lists';
import { picture, plate } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { ScaleTransition } from '../../view/transitions/ScaleTransition';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { ItemIcon } from '../item/ItemIcon';
import { itemIcon } from '../item/ItemIcon.prefab';
import { RewardBubble } from './RewardBubble';
import { RewardItem } from './RewardItem';

/** A `RewardItem`: the thing with its name below it. */
export const rewardItem = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [175, 176], ...props },
    comp(RewardItem, {
      icon: ref('thing', ItemIcon),
      glow: ref('glow', SpinePlayer),
      heroBadge: ref('heroBadge'),
      rateBg: ref('rateBg', GameSprite),
      rateLb: ref('rateLb', GameLabel),
    }),
    comp(ScaleTransition, { openDuration: 0.2 }),
    node('glow', { at: [0, 18], scale: 0.8 }, comp(SpinePlayer)),
    itemIcon(
      'thing',
      { at: [0, 18], scale: 1.15 },
      { touchEnabled: true, clickType: IconClickType.NoDetail, showName: true },
    ),
    node('heroBadge', { active: false, at: [-48, 66], size: [52, 26] }, picture('ui/common/new_hero')),
    node(
      'rateBg',
      { active: false, at: [44, 72], size: [64, 34] },
      comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
      outlined('rateLb', '', { at: [0, 1], fontSize: 20 }),
    ),
  );

/** A `RewardBubble`, unseen until it is asked to show something. It belongs at the end of the view. */
export const rewardBubble = (name: string): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    comp(RewardBubble, {
      root: ref(`${name}Root`),
      bubble: ref(`${name}Box`),
      list: ref(`${name}List`, LayoutListView<ItemIcon>),
    }),
    node(
      `${name}Root`,
      { active: false, size: [720, 1280] },
      fill(),
      node(
        `${name}Box`,
        { size: [0, 150] },
        plate('ui/common/panel'),
        layoutList(`${name}List`, {}, { type: 'horizontal', spacingX: 12 }, itemIcon('cell'), {
          itemComponentName: 'ItemIcon',
        }),
      ),
    ),
  );
