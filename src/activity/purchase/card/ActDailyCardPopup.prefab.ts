import { ResPath } from '../../../core/res/ResPath';
import { comp, node, ref } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPopup } from '../../view/actPage';
import { ActDailyCardLineItem } from './ActDailyCardLineItem';

export default actPopup(
  'ActDailyCardPopup',
  '魂师卡',
  'lake_card',
  [640, 790],
  node('figure', { at: [160, 190], scale: 0.9 }, comp(SpinePlayer, { source: ResPath.spinePath('fisher') })),
  outlined('slogan', '忘川引魂\n魂师之选', { at: [-262, 258], fontSize: 40, lineHeight: 52, color: GOLD, ...left }),
  layoutList(
    'lines',
    { at: [0, -44] },
    { type: 'vertical', spacingY: 8 },
    node(
      'line',
      { size: [584, 72] },
      plate('ui/common/row'),
      comp(ActDailyCardLineItem, {
        lineName: ref('lineName', GameLabel),
        itemName: ref('itemName', GameLabel),
        icon: ref('icon', GameSprite),
        count: ref('count', GameLabel),
      }),
      text('lineName', '', { at: [-268, 0], size: [150, 36], fontSize: 26, color: GOLD, ...left }),
      text('itemName', '', { at: [-90, 0], size: [180, 34], fontSize: 24, ...left }),
      sprite('icon', { at: [130, 0], size: [56, 56] }),
      text('count', '', { at: [268, 0], size: [110, 36], fontSize: 26, ...right }),
    ),
  ),
  text('reday', '', { at: [0, -232], fontSize: 24, color: MUTED }),
  button('btnNode', '', { at: [0, -304], size: [240, 80], fontSize: 30 }),
);
