/*
 * Builds the nodes of the popup about another player: a scene with head, facts and team, the
 * servant panel below it, and two rows of buttons at the bottom. The view finds its nodes by these
 * names, so a name changed here has to change there too. Texts that depend on the player start
 * empty and are filled once the record has come.
 */
import { teamRow } from '../../battle/formation/board/teamPrefabs';
import { Mask } from '../../engine/components/Mask';
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { headIcon } from '../head/HeadIcon.prefab';
import { titleBadge } from '../title/titleBadge';
import { masterPanel } from './masterPrefab';

/**
 * Both rows of buttons are placed from this width: the left one begins at -632 / 2 + 4 = -312, the
 * right one ends at 312.
 */
const WIDTH = 632;

/** "战力：12.3万" */
const fact = (name: string, caption: string, at: NodeProps['at'], width: number): PrefabNode =>
  node(
    `${name}Row`,
    { at, size: [0, 34], anchor: [0, 0.5] },
    row(),
    outlined('caption', caption, { fontSize: 22, color: '#e6d3b0' }),
    outlined(name, '', { size: [width, 34], fontSize: 24, horizontalAlign: 'left' }),
  );

/** A round picture with its caption below, both of which may change. */
const sideDoor = (name: string, caption: string): PrefabNode =>
  node(
    name,
    { size: [112, 116] },
    comp(ColorBtn),
    sprite('icon', { at: [0, 16], size: [80, 80] }),
    outlined('label', caption, { at: [0, -42], size: [112, 30], fontSize: 22 }),
  );

/**
 * The slots are bare touch areas for the team. Place 3 is in the middle, place 1 at (1 - 3) * 112
 * = -224 and place 5 at 224; 108 wide, they leave gaps of 4. Their lower edge is -174 - 168 / 2 =
 * -258, the height at which the team row is put, so the two have to be moved together. The friend
 * and blacklist doors have no caption here, since theirs depends on the state.
 */
export default popupFrame(
  'PlayerInfoPopup',
  '玩家信息',
  [672, 900],
  node(
    'content',
    panel(
      'scene',
      { at: [0, 130], size: [WIDTH, 540] },
      node(
        'window',
        { size: [WIDTH - 12, 528] },
        comp(Mask),
        node('land', { at: [0, 190] }, picture('ui/bg/bg_hero_dawn')),
      ),
      node('sky', { at: [0, 154], size: [WIDTH - 12, 220] }, plate('ui/common/shade')),
      headIcon('head', { at: [-226, 164], scale: 1.2 }),
      outlined('lb_name', '', { ...left, at: [-140, 222], size: [250, 44], fontSize: 32, color: GOLD }),
      titleBadge('titleBadge', { at: [208, 220], scale: 0.74 }),
      fact('lb_id', 'ID：', [-140, 172], 150),
      fact('lb_server', '区服：', [92, 172], 150),
      fact('lb_power', '战力：', [-140, 128], 140),
      fact('lb_stage', '最高通关：', [92, 128], 106),
      fact('lb_guild', '门派：', [-140, 84], 380),
      teamRow('team', { at: [0, -258] }),
      node(
        'slots',
        { at: [0, -174] },
        ...[1, 2, 3, 4, 5].map(pos =>
          node(`slot${pos}`, { at: [(pos - 3) * 112, 0], size: [108, 168] }, comp(ScaleButton)),
        ),
      ),
    ),
    masterPanel({ at: [0, -204], size: [WIDTH, 112] }, '该玩家尚未拥有主人！'),
    node(
      'doors',
      { at: [-WIDTH / 2 + 4, -338], size: [0, 116], anchor: [0, 0.5] },
      row(4),
      sideDoor('btn_mail', '发送邮件'),
      sideDoor('btn_friend', ''),
      sideDoor('btn_black', ''),
    ),
    node(
      'fights',
      { at: [WIDTH / 2 - 4, -340], size: [0, 84], anchor: [1, 0.5] },
      row(8),
      button('btn_catch', '抓捕', { size: [130, 84], color: 'purple' }),
      button('btn_spar', '切磋', { size: [130, 84], color: 'red' }),
    ),
  ),
);
