import { comp, node } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { bind } from '../../ui/list/ListItemRenderComponentHandler';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, INK, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { scrollColumn, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { MailItem } from './MailItem';

const WIDTH = 560;

export default popupFrame(
  'MailDetailView',
  '邮件',
  [640, 960],
  node(
    'header',
    { at: [0, 350], size: [WIDTH + 20, 110] },
    plate('ui/common/row_light'),
    comp(MailItem, {
      bindings: [
        bind('letter', GameSprite, 'iconSource'),
        bind('sender', ImageRichText, 'senderText'),
        bind('status', GameLabel, 'statusLook'),
      ],
    }),
    sprite('letter', { at: [-230, 0], size: [84, 84] }),
    node(
      'sender',
      { at: [-170, 0], anchor: [0, 0.5], color: INK },
      comp(ImageRichText, { fontSize: 24, lineHeight: 36 }),
    ),
    text('status', '', { at: [220, 0], fontSize: 22 }),
  ),
  node(
    'letterText',
    { at: [0, 280], size: [WIDTH, 0], anchor: [0.5, 1] },
    column(12),
    text('lb_tip', '亲爱的玩家:', { size: [WIDTH, 32], horizontalAlign: 'left', fontSize: 24, color: MUTED }),
    text('lb_title', '', { size: [WIDTH, 36], fontSize: 28, color: GOLD }),
    scrollColumn(
      'body',
      { size: [WIDTH, 440] },
      node('rt_content', { color: PALE }, comp(ImageRichText, { fontSize: 24, lineHeight: 38, maxWidth: WIDTH })),
    ),
    text('lb_date', '', { size: [WIDTH, 30], horizontalAlign: 'right', fontSize: 22, color: MUTED }),
  ),
  panel(
    'attachments',
    { at: [0, -225], size: [WIDTH + 20, 190] },
    text('caption', '邮件附件', { at: [-270, 70], anchor: [0, 0.5], fontSize: 24, color: MUTED }),
    text('lb_time', '', { at: [270, 70], anchor: [1, 0.5], fontSize: 22, color: MUTED }),
    scrollList(
      'items',
      { at: [0, -18], size: [WIDTH, 120] },
      { type: 'horizontal', spacingX: 12 },
      itemIcon('item', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', alignCenter: true },
    ),
  ),
  button('btn_ope', '领 取', { at: [0, -395], color: 'green' }),
  node('claimed', { at: [0, -395] }, picture('ui/common/claimed')),
  button('btn_jubao', '举 报', { at: [-130, -395], color: 'red' }),
  button('btn_reply', '回 复', { at: [130, -395] }),
);
