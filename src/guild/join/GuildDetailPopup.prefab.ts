import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { guildBanner } from '../guildPrefabs';
import { GuildDetailMemberItem } from './GuildDetailMemberItem';

const WIDTH = 592;

const row = node(
  'member',
  { size: [WIDTH, 104] },
  plate('ui/common/row_light'),
  comp(GuildDetailMemberItem, {
    head: ref('memberHead', HeadIconComponent),
    badge: ref('memberBadge', GameSprite),
    nameLb: ref('memberName', GameLabel),
    powerLb: ref('memberPower', GameLabel),
  }),
  headIcon('memberHead', { at: [-236, 0], scale: 0.8 }),
  text('memberName', '', { at: [-170, 0], size: [190, 40], ...left, fontSize: 26, color: INK }),
  node('memberBadge', { at: [82, 0] }, comp(GameSprite)),
  text('memberPower', '', { at: [212, 0], size: [140, 36], fontSize: 26, color: INK }),
);

/** "总战力：457万" */
const fact = (name: string, caption: string, y: number) =>
  node(
    `${name}Row`,
    { at: [-76, y] },
    text('caption', caption, { ...left, fontSize: 24, color: MUTED }),
    outlined(name, '', { at: [104, 0], size: [240, 34], ...left, fontSize: 26 }),
  );

export default popupFrame(
  'GuildDetailPopup',
  '门派详情',
  [650, 960],
  panel(
    'aboutPanel',
    { at: [0, 298], size: [WIDTH, 244] },
    node(
      'about',
      guildBanner('banner', { at: [-188, 14], scale: 1.6 }),
      outlined('levelLb', '', { at: [-188, -98], fontSize: 24, color: GOLD }),
      fact('nameLb', '门派名：', 78),
      fact('powerLb', '总战力：', 26),
      fact('serverLb', '服务器：', -26),
      fact('numLb', '人数：', -78),
    ),
  ),
  scrollList('members', { at: [0, -138], size: [WIDTH, 604] }, { type: 'vertical', spacingY: 6 }, row, {
    itemClassName: 'GuildDetailMemberItem',
  }),
);
