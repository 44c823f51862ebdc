import { Prefab } from '../../../engine/assets/Prefab';
import { type Clip, ClipAnimation } from '../../../engine/components/ClipAnimation';
import { Label } from '../../../engine/components/Label';
import { Mask } from '../../../engine/components/Mask';
import { asset, comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { valueBar } from '../../../ui/prefabs/bars';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { fill, row } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { BattlePowerLabel } from './BattlePowerLabel';
import { BossHpBar } from './BossHpBar';
import { BuffIconList } from './BuffIconList';
import { BuffTextLayer } from './BuffTextLayer';
import { CombatTextLayer } from './CombatTextLayer';
import { ComboCounter } from './ComboCounter';
import { PowerLabelPair } from './PowerLabelPair';
import { RoundCounter } from './RoundCounter';
import { TeamHpBar } from './TeamHpBar';
import { TotalDamageLabel } from './TotalDamageLabel';

// Parts of a battle's prefab, whose root has the `BattleLayerComponent` and the name `hud`.

/** The numbers and words over the units. It goes above them, into the node that shakes with them. */
export const fightTexts = (hud = 'BattleLayer'): PrefabNode =>
  node(
    'texts',
    comp(BuffTextLayer, { hud: ref(hud), container: ref('texts'), textPrefab: asset(Prefab, 'BuffText') }),
    comp(CombatTextLayer, { hud: ref(hud), container: ref('texts'), textPrefab: asset(Prefab, 'CombatText') }),
  );

/** A `BuffIconList`. */
export const buffIcons = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    props,
    row(2),
    comp(BuffIconList, { template: ref('buffIcon') }),
    node(
      'buffIcon',
      { active: false, size: [24, 24] },
      comp(GameSprite, { sizeMode: 'custom' }),
      outlined('buffCount', '', { at: [9, -8], fontSize: 16 }),
    ),
  );

const HP_WIDTH = 214;

/** Seen from the screen's middle: the head stands outside, and life is lost towards it. */
function side(name: string, outwards: -1 | 1, props: NodeProps): PrefabNode {
  const inner = { anchor: [outwards < 0 ? 0 : 1, 0.5], horizontalAlign: outwards < 0 ? 'left' : 'right' } as const;
  const begin = 62 * outwards;
  const part = (id: string) => `${name}${id}`;
  return node(
    name,
    { size: [320, 96], ...props },
    comp(BattlePowerLabel, {
      icon: ref(part('Icon'), GameSprite),
      nameLabel: ref(part('Name'), Label),
      mask: ref(part('Mask')),
      hpWidth: HP_WIDTH,
      hpLabel: ref(part('Hp'), Label),
      powerLabel: ref(part('Power'), Label),
      powerBg: ref(part('PowerBg')),
      flag: ref(part('Flag'), GameSprite),
    }),
    node(
      'frame',
      { at: [110 * outwards, 0], size: [92, 92] },
      plate('ui/common/panel'),
      sprite(part('Icon'), { size: [80, 80] }),
    ),
    sprite(part('Flag'), { at: [-138 * outwards, 32], size: [34, 34] }),
    outlined(part('Name'), '', { at: [begin, 32], size: [170, 30], fontSize: 24, color: PALE, ...inner }),
    node('hpBg', { at: [begin, 2], size: [HP_WIDTH + 8, 28], anchor: inner.anchor }, plate('ui/common/bar_bg')),
    node(
      part('Mask'),
      { at: [begin - 4 * outwards, 2], size: [HP_WIDTH, 20], anchor: inner.anchor },
      comp(Mask),
      node(
        'hp',
        { size: [HP_WIDTH, 20], anchor: inner.anchor },
        plate(outwards < 0 ? 'ui/common/bar_green' : 'ui/common/bar_red'),
      ),
    ),
    outlined(part('Hp'), '', { at: [begin - 111 * outwards, 2], fontSize: 18 }),
    node(
      'power',
      { at: [begin, -30], size: [HP_WIDTH, 28], anchor: inner.anchor },
      node(part('PowerBg'), { size: [HP_WIDTH, 28], anchor: inner.anchor }, plate('ui/common/shade')),
      outlined(part('Power'), '', { at: [-10 * outwards, 0], fontSize: 20, color: GOLD, ...inner }),
    ),
  );
}

/** Who fights whom, and the round between them, at the upper edge. */
export const sidesBar = (hud: string): PrefabNode =>
  node(
    'sides',
    { at: [0, 520], size: [720, 110] },
    fill({ top: 64, left: 0, right: 0 }),
    comp(PowerLabelPair, {
      hud: ref(hud),
      content: ref('sidesContent'),
      left: ref('own', BattlePowerLabel),
      right: ref('other', BattlePowerLabel),
    }),
    comp(RoundCounter, { hud: ref(hud), label: ref('round', Label), speedIcon: ref('speedIcon', GameSprite) }),
    node(
      'sidesContent',
      { active: false, size: [720, 110] },
      side('own', -1, { at: [-196, 0] }),
      side('other', 1, { at: [196, 0] }),
      node('versus', { at: [0, 24], scale: 0.62 }, picture('battle/ui/vs')),
      node(
        'rounds',
        { at: [0, -30] },
        row(4),
        outlined('round', '', { fontSize: 20, color: GOLD }),
        sprite('speedIcon', { size: [24, 24] }),
      ),
    ),
  );

/** How many units a cast has hurt. */
export const comboCounter = (props: NodeProps = { at: [250, 400] }, hud = 'BattleLayer'): PrefabNode =>
  node(
    'combo',
    props,
    comp(ComboCounter, { hud: ref(hud), label: ref('comboNumber', Label), pulse: ref('comboPulse') }),
    node(
      'comboPulse',
      row(6),
      outlined('comboNumber', '', { fontSize: 52, color: '#ffcf4a', bold: true }),
      outlined('comboWord', '连击', { fontSize: 28, color: PALE }),
    ),
  );

const clip = (name: string, from: number, to: number): Clip => ({
  name,
  duration: 0.2,
  tracks: [
    {
      property: 'opacity',
      keys: [
        { time: 0, value: from },
        { time: 0.2, value: to },
      ],
    },
  ],
});

/** All damage together, for battles in which only that counts. */
export const totalDamage = (hud = 'BattleLayer', props: NodeProps = { at: [0, 400] }): PrefabNode =>
  node(
    'totalDamage',
    { opacity: 0, ...props },
    comp(ClipAnimation, { clips: [clip('show', 0, 255), clip('hide', 255, 0)] }),
    comp(TotalDamageLabel, {
      hud: ref(hud),
      label: ref('totalNumber', Label),
      animation: ref('totalDamage', ClipAnimation),
    }),
    outlined('totalNumber', '', { fontSize: 34, color: GOLD, bold: true }),
  );

const BOSS_WIDTH = 370;

/** One large enemy in place of two sides. */
export function bossBar(hud = 'BattleLayer'): PrefabNode {
  const bar = (name: string, colour: string) =>
    node(
      name,
      { at: [-BOSS_WIDTH / 2, 0], size: [BOSS_WIDTH, 24], anchor: [0, 0.5] },
      plate(`ui/common/bar_${colour}`),
    );
  return node(
    'bossBar',
    { size: [560, 100] },
    fill({ top: 116, centerX: 0 }),
    comp(BossHpBar, {
      hud: ref(hud),
      bar: ref('bossHp'),
      trail: ref('bossTrail'),
      hpWidth: BOSS_WIDTH,
      roundLabel: ref('bossRound', Label),
      rateLabel: ref('bossRate', Label),
    }),
    node('bossTrough', { size: [BOSS_WIDTH + 10, 34] }, plate('ui/common/bar_bg')),
    bar('bossTrail', 'yellow'),
    bar('bossHp', 'red'),
    node('bossSign', { at: [-210, 4], size: [76, 76] }, plate('battle/ui/fight_sign_boss')),
    outlined('bossRound', '', { at: [-150, -36], fontSize: 22, color: PALE, ...left }),
    node(
      'rateFrame',
      { at: [134, -36], size: [105, 25] },
      plate('ui/common/shade'),
      outlined('bossRate', '', { fontSize: 20, color: GOLD }),
    ),
  );
}

/** Life and anger of all enemies together. */
export const teamBar = (hud = 'BattleLayer', props: NodeProps = { at: [0, 430] }): PrefabNode =>
  node(
    'teamBar',
    { size: [420, 64], ...props },
    comp(TeamHpBar, {
      hud: ref(hud),
      hpBar: ref('teamHp', ProgressBarEx),
      angerBar: ref('teamAnger', ProgressBarEx),
      hpLabel: ref('teamHpText', Label),
    }),
    valueBar('teamHp', { at: [0, 10], size: [420, 32], fill: 'red', hasText: false }),
    valueBar('teamAnger', { at: [0, -16], size: [420, 16], fill: 'blue', hasText: false }),
    outlined('teamHpText', '', { at: [0, 11], fontSize: 22 }),
  );

/** For a `BattleLoadingBar`. */
export const loadingBar = (name: string): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    node(
      'loadingParts',
      { at: [0, -520], size: [560, 110] },
      fill({ bottom: 130, centerX: 0 }),
      outlined('tipText', '', { at: [0, 34], size: [620, 34], fontSize: 24, color: PALE }),
      node(
        'trough',
        { at: [0, -10], size: [560, 28] },
        plate('ui/common/bar_bg'),
        node(
          'barPlace',
          { size: [552, 20] },
          node('bar', { size: [0, 20] }, plate('ui/common/bar_yellow'), fill({ left: 0, right: '100%' })),
        ),
      ),
      outlined('percent', '', { at: [0, -42], fontSize: 20, color: GOLD }),
    ),
  );
