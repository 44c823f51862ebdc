import { node, type PrefabNode } from '../engine/prefab';
import { button, iconButton, sideButton } from '../ui/prefabs/buttons';
import { GOLD } from '../ui/prefabs/colors';
import { background } from '../ui/prefabs/frames';
import { fill, row } from '../ui/prefabs/layouts';
import { plate } from '../ui/prefabs/pictures';
import { outlined } from '../ui/prefabs/texts';

/**
 * What a `GuildWarFrame` needs, around the field: 720 × 900 in the middle are free, and so is each side of the header,
 * 180 wide, for the two guilds.
 */
export const warFrame = (name: string, landscape: string, ...parts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    background(landscape),
    ...parts,
    node(
      'warHead',
      { size: [340, 124] },
      fill({ top: 12, centerX: 0 }),
      plate('ui/common/shade'),
      outlined('roundTxt', '', { at: [0, 38], size: [320, 40], fontSize: 30, color: GOLD }),
      outlined('phaseTxt', '', { at: [0, 2], size: [320, 32], fontSize: 24 }),
      outlined('countdownTxt', '', { at: [0, -34], size: [320, 30], fontSize: 22 }),
    ),
    node(
      'warFoot',
      { size: [720, 220] },
      fill({ bottom: 8 }),
      node(
        'ways',
        { at: [0, 56], size: [0, 96] },
        row(4),
        sideButton('schedule', '赛程', 'icon/calendar'),
        sideButton('laneReport', '日志', 'icon/scroll'),
        sideButton('roundList', '战况', 'icon/swords'),
        sideButton('shop', '商店', 'icon/shop'),
        sideButton('rank', '排行', 'icon/rank'),
        sideButton('zone', '巅峰', 'icon/crown'),
        sideButton('help', '说明', 'icon/info'),
      ),
      iconButton('backBtn', 'ui/common/btn_back', { at: [-300, -52] }),
      button('formationBtn', '布阵', { at: [-90, -52], size: [200, 80], color: 'blue' }),
      button('enrollBtn', '报名', { at: [150, -52], size: [240, 88], fontSize: 32 }),
    ),
  );
