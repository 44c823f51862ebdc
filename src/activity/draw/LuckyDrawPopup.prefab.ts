import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { picture, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const size = [240, 96] as const;

export default popupFrame(
  'LuckyDrawPopup',
  '兑换铜钱',
  [620, 640],
  node(
    'shine',
    { at: [0, 150], scale: 1.1 },
    comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle2' }),
  ),
  node('coins', { at: [0, 150], scale: 0.5 }, picture('ui/thing/coins_gold')),
  panel(
    'gain',
    { at: [0, 8], size: [540, 96] },
    node(
      'least',
      { at: [0, 16], size: [0, 40] },
      row(8),
      text('leastText', '至少可获得', { fontSize: 26 }),
      outlined('itemNum', '', { fontSize: 32, color: GOLD }),
      sprite('icon', { size: [40, 40] }),
    ),
    text('luck', '( 概率暴击 )', { at: [0, -24], fontSize: 22, color: GOLD }),
  ),
  node(
    'today',
    { at: [0, -78], size: [0, 34] },
    row(8),
    text('leftText', '今日剩余:', { fontSize: 26 }),
    text('leftCount', '', { fontSize: 26, color: GOLD }),
  ),
  button('freeBtn', '免费', { at: [0, -170], color: 'green', size }),
  costButton('oneBtn', '兑换', { at: [-135, -170], size }),
  costButton('tenBtn', '', { at: [135, -170], size, color: 'purple' }),
  text('resetText', '每日0点重置兑换次数', { at: [0, -262], fontSize: 22, color: MUTED }),
);
