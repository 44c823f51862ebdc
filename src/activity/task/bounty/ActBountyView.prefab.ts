import { ResPath } from '../../../core/res/ResPath';
import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined, text } from '../../../ui/prefabs/texts';
import { Bobbing } from '../../../ui/widgets/Bobbing';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ActBountyKindItem } from './ActBountyKindItem';
import { bountyPage } from './bountyPage';

const NOTICE = [206, 176] as const;

const kind = node(
  'kind',
  { size: NOTICE },
  comp(ActBountyKindItem, {
    touchable: true,
    name_1: ref('kindName', Label),
    bg: ref('kindBg', GameSprite),
    kindIcon: ref('kindIcon', GameSprite),
    selectFrame: ref('selectFrame'),
    dimCover: ref('dimCover'),
    bobbing: ref('notice', Bobbing),
  }),
  node(
    'notice',
    { size: NOTICE },
    plate('ui/common/row'),
    comp(Bobbing),
    sprite('kindBg', { at: [0, 16], size: [186, 116] }),
    sprite('kindIcon', { at: [0, 16], size: [88, 88] }),
    outlined('kindName', '', { at: [0, -62], size: [190, 34], fontSize: 26, color: GOLD }),
    node('selectFrame', { size: NOTICE }, plate('ui/common/chosen')),
    node('dimCover', { size: NOTICE }, plate('ui/common/mask')),
  ),
);

export default bountyPage(
  'ActBountyView',
  'bounty_night',
  [
    node(
      'frame',
      { at: [0, 170], size: [240, 240] },
      comp(ScaleButton),
      node(
        'claimSign',
        { at: [0, 12], scale: 1.3 },
        comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' }),
      ),
      spine('chest', 'chest_gold', { at: [0, -80], scale: 1.1 }),
      outlined('frameCaption', '点击预览奖励', { at: [0, -132], fontSize: 22 }),
    ),
  ],
  layoutList('kinds', { at: [0, -212] }, { type: 'horizontal', spacingX: 12 }, kind),
  text('topTips', '三选一，选定后不可更改', { at: [-120, -354], fontSize: 24 }),
  button('setBtn', '设置悬赏', { at: [190, -354], size: [220, 76], color: 'green' }),
  text('chosenTip', '悬赏已选定，达成目标后点击宝箱领取', { at: [0, -354], fontSize: 24, color: MUTED }),
);
