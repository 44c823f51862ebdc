import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { guildBanner } from '../guildPrefabs';
import { GuildHouse } from './GuildHouse';

/** A board that says what a house is. */
const sign = (name: string, caption: string, props: NodeProps): PrefabNode =>
  node(
    `${name}Sign`,
    { size: [200, 44], ...props },
    plate('ui/common/title_bar'),
    outlined(`${name}Text`, caption, { at: [0, 2], fontSize: 24, color: GOLD }),
  );

interface House extends NodeProps {
  look: { wide: number; floors: number; roof: string };
  sign: NodeProps;
}

/** It is tapped as a whole; its ground lies at the lower edge. */
const house = (name: string, caption: string, { look, sign: board, ...place }: House): PrefabNode =>
  node(
    name,
    place,
    comp(ScaleButton),
    node(`${name}House`, { at: [0, 20 - place.size![1] / 2] }, comp(GuildHouse, look)),
    sign(name, caption, board),
  );

export default node(
  'GuildMainView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_guild_spring_meadow'),
  node(
    'courtyard',
    { size: [720, 1280] },
    house('membersBtn', '议事殿', {
      at: [0, 250],
      size: [400, 320],
      look: { wide: 270, floors: 2, roof: '#a8452f' },
      sign: { at: [0, 80], size: [150, 44] },
    }),
    house('skillsBtn', '传功阁', {
      at: [-215, 10],
      size: [260, 290],
      look: { wide: 170, floors: 3, roof: '#2f6f78' },
      sign: { at: [0, -130] },
    }),
    house('logBtn', '藏书楼', {
      at: [215, 10],
      size: [260, 290],
      look: { wide: 170, floors: 2, roof: '#5b5aa0' },
      sign: { at: [0, -130] },
    }),
    house('forgeBtn', '铸魂坊', {
      at: [-235, -330],
      size: [230, 230],
      active: false,
      look: { wide: 150, floors: 1, roof: '#7d4a2a' },
      sign: { at: [0, -112] },
    }),
    house('warBtn', '演武场', {
      at: [235, -330],
      size: [230, 230],
      active: false,
      look: { wide: 150, floors: 1, roof: '#6d2f48' },
      sign: { at: [0, -112] },
    }),
    node(
      'bossBtn',
      { at: [0, -230], size: [260, 330] },
      comp(ScaleButton),
      node('arena', { at: [0, -110], scale: 1.7 }, picture('ui/common/standing_place')),
      heroModel('boss', { at: [0, -110], scale: 1.1 }),
      outlined('bossName', '', { at: [0, 172], size: [250, 34], fontSize: 26 }),
      valueBar('bossLife', { at: [0, 144], size: [200, 22], fill: 'red', hasText: false }),
      sign('bossBtn', '试炼', { at: [0, -124], size: [110, 44] }),
    ),
  ),
  node(
    'top',
    { size: [720, 130] },
    fill({ top: 12 }),
    node('header', { at: [-100, 0], size: [500, 124] }, plate('ui/common/shade')),
    guildBanner('banner', { at: [-284, 0], scale: 0.86 }),
    outlined('guildName', '', { at: [-216, 32], size: [230, 38], fontSize: 30, color: GOLD, ...left }),
    outlined('guildLevel', '', { at: [24, 32], fontSize: 24, ...left }),
    outlined('guildPower', '', { at: [-216, -8], size: [250, 30], fontSize: 24, ...left }),
    outlined('memberCaption', '成员：', { at: [-216, -42], fontSize: 24, ...left }),
    outlined('memberCount', '', { at: [-144, -42], fontSize: 24, ...left }),
    costList('costs', { at: [262, 40] }),
  ),
  node(
    'bottom',
    { size: [720, 120] },
    fill({ bottom: 16 }),
    iconButton('backBtn', 'ui/common/btn_back', { at: [-300, -8] }),
    node('chat', { at: [40, -8], size: [520, 80] }),
  ),
  node(
    'redPacketBtn',
    { at: [290, 406], size: [130, 130], active: false },
    comp(ScaleButton),
    node('redPacket', { at: [0, 14], size: [100, 100] }, picture('ui/icon/red_envelope')),
    outlined('redPacketCount', '', { at: [0, -44], fontSize: 20, color: GOLD }),
  ),
);
