import { ResPath } from '../../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { boardGrid } from '../../../ui/prefabs/boardGrid';
import { button, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { landscape, panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { sceneHelp, scenePage } from '../../view/actPage';
import { effectLayer, light, rewardFlights } from '../../view/effectPrefabs';
import { RatHoleItem } from './RatHoleItem';
import { SIDE } from './whack';

const STEP = [112, 104] as const;
const FIELD = [SIDE * STEP[0], SIDE * STEP[1]] as const;
const BAR = 210;

/** How near queen or king is, and what each brings. */
const bossPanel = (name: string, label: string, preview: string, icon: string, x: number, colour: string) =>
  panel(
    `${name}Panel`,
    { at: [x, 0], size: [338, 104] },
    iconButton(preview, `item/${icon}`, { at: [-118, 0], scale: 0.9 }),
    outlined(`${name}Name`, '', { at: [-64, 24], fontSize: 26, color: GOLD, ...left }),
    node(
      `${name}Bar`,
      { at: [46, -18], size: [BAR, 30] },
      plate('ui/common/bar_bg'),
      comp(ProgressBarEx, { bar: ref(`${name}Fill`), length: BAR - 8, label: ref(label, GameLabel) }),
      node(`${name}Fill`, { at: [4 - BAR / 2, 0], size: [0, 22], anchor: [0, 0.5] }, plate(`ui/common/bar_${colour}`)),
      outlined(label, '', { fontSize: 22 }),
    ),
  );

/** Darkest in its middle. */
const pit = (name: string, at: readonly [number, number], [width, height]: readonly [number, number]) =>
  node(
    name,
    { at, size: [width, height] },
    plate('ui/common/shadow'),
    node(`${name}Depth`, { size: [width * 0.9, height * 0.9] }, plate('ui/common/shadow')),
    node(`${name}Core`, { size: [width * 0.8, height * 0.8] }, plate('ui/common/shadow')),
  );

const hole = node(
  'hole',
  { size: [104, 100] },
  comp(RatHoleItem, { touchable: true, ground: ref('ground'), rat: ref('rat', SpinePlayer) }),
  pit('ground', [0, -34], [104, 44]),
  node('rat', { at: [0, -36] }, comp(SpinePlayer)),
);

const boss = node(
  'boss',
  { size: [2 * STEP[0], 2 * STEP[1]], active: false },
  comp(RatHoleItem, {
    touchable: true,
    ground: ref('bossGround'),
    rat: ref('bossRat', SpinePlayer),
    hpBox: ref('hpBox'),
    hpLabel: ref('hpLabel', GameLabel),
  }),
  pit('bossGround', [0, -72], [220, 84]),
  node('bossRat', { at: [0, -76] }, comp(SpinePlayer)),
  node(
    'hpBox',
    { at: [0, -90], size: [170, 32] },
    plate('ui/common/shade'),
    outlined('hpLabel', '', { size: [160, 30], fontSize: 24 }),
  ),
);

/** It comes down on whoever is hit. */
const mallet = node(
  'mallet',
  { at: [60, 70], size: [170, 170] },
  comp(GameSprite, { source: ResPath.iconPath('item/hammer_gold'), sizeMode: 'custom' }),
);

/** A field with holes, in a landscape. */
export const whackPage = (name: string): PrefabNode =>
  scenePage(
    name,
    landscape('scene'),
    [sceneHelp],
    node(
      'bosses',
      { size: [700, 104] },
      fill({ top: 136 }),
      bossPanel('queen', 'numTip1', 'previewA', 'chest_purple', -176, 'green'),
      bossPanel('king', 'numTip2', 'previewB', 'chest_gold', 176, 'red'),
    ),
    node(
      'field',
      { size: FIELD },
      fill({ top: 246, bottom: 186 }),
      node(
        'board',
        { size: FIELD },
        boardGrid('holes', { columns: SIDE, rows: SIDE, step: STEP }, hole),
        boss,
        light('arrival', 'boss_pillar_gold', 0.9),
        effectLayer('lines', FIELD, 1.3),
        effectLayer('strikes', FIELD, 0.5, mallet),
        rewardFlights(FIELD, 72),
      ),
    ),
    node(
      'controls',
      { size: [700, 176] },
      fill({ bottom: 4 }),
      costList('costs', { at: [0, 60] }),
      sideButton('gift', '限时礼包', 'ui/icon/gift', { at: [-280, -14] }),
      button('autoBtn', '自动敲击', { at: [0, -14], size: [240, 84], fontSize: 32 }),
      button('stopBtn', '停止', { at: [0, -14], size: [240, 84], fontSize: 32, color: 'red' }),
      sideButton('link', '琳琅集市', 'ui/icon/shop', { at: [280, -14] }),
      outlined('autoTip', '自动敲击中…', { at: [0, -72], fontSize: 24, color: GOLD }),
    ),
    rewardBubble('bubble'),
  );
