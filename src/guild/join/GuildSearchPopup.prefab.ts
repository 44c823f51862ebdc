import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GuildBanner } from '../GuildBanner';
import { guildBanner } from '../guildPrefabs';
import { GuildListItem } from './GuildListItem';

const WIDTH = 632;
/** Middles of the columns; the name begins at its place. */
const [NAME, NUM, POWER, APPLY] = [-208, 8, 112, 238];

const guild = node(
  'guild',
  { size: [WIDTH, 104] },
  plate('ui/common/row_light'),
  comp(ScaleButton, { Scale: 0.98 }),
  comp(GuildListItem, {
    banner: ref('rowBanner', GuildBanner),
    nameLb: ref('rowName', GameLabel),
    numLb: ref('rowNum', GameLabel),
    powerLb: ref('rowPower', GameLabel),
    needLb: ref('rowNeed', GameLabel),
    applyBtn: ref('applyBtn', ColorBtn),
    frame: ref('rowFrame'),
    button: ref('guild', ScaleButton),
  }),
  node('rowFrame', { size: [WIDTH, 104] }, plate('ui/common/selection')),
  guildBanner('rowBanner', { at: [-262, 0], scale: 0.72 }),
  text('rowName', '', { at: [NAME, 0], size: [164, 40], ...left, fontSize: 26, color: INK }),
  text('rowNum', '', { at: [NUM, 0], size: [88, 34], fontSize: 24, color: INK }),
  text('rowPower', '', { at: [POWER, 0], size: [112, 34], fontSize: 24, color: INK }),
  text('rowNeed', '', { at: [APPLY, 34], size: [128, 24], fontSize: 18, color: '#8a2f1d' }),
  button('applyBtn', '', { at: [APPLY, 0], size: [132, 58], fontSize: 24 }),
);

const header = (caption: string, x: number) => text('header', caption, { at: [x, 118], fontSize: 22, color: MUTED });

/** "人数：12/20" */
const fact = (name: string, caption: string, x: number) =>
  node(
    `${name}Row`,
    { at: [x, 22] },
    text('caption', caption, { ...left, fontSize: 22, color: MUTED }),
    outlined(name, '', { at: [68, 0], size: [140, 30], ...left, fontSize: 24 }),
  );

export default popupFrame(
  'GuildSearchPopup',
  '门 派',
  [690, 1100],
  inputBox('searchEdt', { at: [-84, 462], size: [464, 64] }, { placeholder: '请输入门派名称进行查找', maxLength: 12 }),
  button('searchBtn', '查找', { at: [240, 462], size: [152, 68], color: 'blue' }),
  panel(
    'detailPanel',
    { at: [0, 284], size: [WIDTH, 256] },
    node(
      'detail',
      guildBanner('banner', { at: [-206, 0], scale: 1.7 }),
      node(
        'levelPlate',
        { at: [-66, 80], size: [56, 40] },
        plate('ui/common/shade'),
        outlined('levelLb', '', { size: [50, 34], fontSize: 26, color: GOLD }),
      ),
      outlined('nameLb', '', { at: [-28, 80], size: [320, 46], ...left, fontSize: 32, color: GOLD }),
      fact('numLb', '人数：', -94),
      fact('powerLb', '战力：', 92),
      text('noticeLb', '', {
        at: [-94, -8],
        size: [390, 108],
        anchor: [0, 1],
        horizontalAlign: 'left',
        verticalAlign: 'top',
        overflow: 'shrink',
        fontSize: 24,
      }),
    ),
  ),
  header('门派名称', -152),
  header('人数', NUM),
  header('总战力', POWER),
  header('申请', APPLY),
  scrollList('guilds', { at: [0, -174], size: [WIDTH, 552] }, { type: 'vertical', spacingY: 6 }, guild, {
    itemClassName: 'GuildListItem',
    emptyTip: ref('emptyTip'),
  }),
  node(
    'emptyTip',
    text('advice', '还没有可以加入的门派，不如自己开宗立派！', { at: [0, 284], fontSize: 26 }),
    text('nothing', '暂无数据', { at: [0, -174], fontSize: 26, color: MUTED }),
  ),
  node('ways', { at: [0, -496] }, row(80), button('backBtn', '返 回', { color: 'blue' }), button('createBtn', '创 建')),
);
