/*
 * Lays out the window about the opposing guild: a scene with its banner, name, server and power,
 * and below it a scrolling list of members. The row template is built first and handed to the
 * list. The texts start empty, and the window and the row component fill them by name or ref.
 */
import { comp, node, ref } from '../../engine/prefab';
import { guildBanner } from '../../guild/guildPrefabs';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { framedScene, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RivalMemberRow } from './RivalMemberRow';

/**
 * Shared by the scene, the list and its rows; it leaves 29 on either side of the 650 wide frame.
 */
const WIDTH = 592;

/**
 * Each ref has to match a child's name. A member's name runs from -118 to 102 and the power begins
 * at 114, so a long name ends in an ellipsis 12 before it.
 */
const member = node(
  'member',
  { size: [WIDTH, 104] },
  plate('ui/common/row'),
  comp(RivalMemberRow, {
    head: ref('head', HeadIconComponent),
    name_lb: ref('name_lb', GameLabel),
    placeLb: ref('placeLb', GameLabel),
    powerLb: ref('powerLb', GameLabel),
  }),
  outlined('placeLb', '', { at: [-258, 0], size: [56, 44], fontSize: 30, color: GOLD }),
  headIcon('head', { at: [-180, 0], scale: 0.8 }),
  text('name_lb', '', { at: [-118, 0], size: [220, 40], fontSize: 26, overflow: 'ellipsis', ...left }),
  text('powerLb', '', { at: [274, 0], size: [160, 36], fontSize: 24, color: GOLD, ...right }),
);

/**
 * The scene's lower edge is at 216 and the list's upper edge at 198, which keeps them 18 apart.
 */
export default popupFrame(
  'RivalGuildPopup',
  '本轮对手',
  [650, 960],
  framedScene(
    'about',
    'ui/war/banner_war_dawn_rival',
    { at: [0, 318], size: [WIDTH, 204] },
    guildBanner('banner', { at: [-188, 0], scale: 1.3 }),
    outlined('guildName', '', { at: [-86, 46], size: [350, 50], fontSize: 36, color: GOLD, ...left }),
    outlined('guildServer', '', { at: [-86, -2], size: [350, 34], fontSize: 24, ...left }),
    outlined('guildPower', '', { at: [-86, -48], size: [350, 36], fontSize: 26, ...left }),
  ),
  scrollList('members', { at: [0, -122], size: [WIDTH, 640] }, { type: 'vertical', spacingY: 6 }, member, {
    itemClassName: 'RivalMemberRow',
  }),
);
