import { EditBox } from '../../engine/components/EditBox';
import { comp, node, ref } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { guildBanner } from '../guildPrefabs';
import { bannerPopup } from './flagPrefabs';

const caption = (name: string, string: string, y: number) =>
  text(name, string, { at: [-296, y], ...left, fontSize: 24, color: MUTED });

export default bannerPopup(
  'GuildCreatePopup',
  '创建门派',
  '创建',
  node(
    'manage_gp',
    { at: [0, -10], size: [620, 640] },
    guildBanner('newBanner', { at: [0, 204], scale: 1.9 }),
    caption('nameCaption', '门派名称：', 40),
    node(
      'nameEdt',
      { at: [20, 40], size: [360, 64] },
      plate('ui/common/input'),
      comp(EditBox, { label: ref('nameText', GameLabel), placeholder: '请输入门派名称', maxLength: 8 }),
      text('nameText', '', { size: [330, 48], fontSize: 28 }),
    ),
    iconButton('random_name_btn', 'ui/common/btn_dice', { at: [252, 40], size: [72, 72] }),
    caption('noticeCaption', '门派宣言：', -36),
    node(
      'noticeEdt',
      { at: [0, -146], size: [592, 168] },
      plate('ui/common/input'),
      comp(EditBox, { label: ref('noticeText', GameLabel), multiline: true }),
      text('noticeText', '', {
        size: [556, 140],
        horizontalAlign: 'left',
        verticalAlign: 'top',
        overflow: 'clamp',
        fontSize: 24,
      }),
    ),
    node(
      'price',
      { at: [0, -276] },
      row(8),
      text('costCaption', '创建消耗：', { fontSize: 24, color: MUTED }),
      sprite('costIcon', { size: [40, 40] }),
      outlined('costLb', '', { fontSize: 26 }),
    ),
  ),
);
