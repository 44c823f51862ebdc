import { ResPath } from '../../../core/res/ResPath';
import { LabelOutline } from '../../../engine/components/LabelOutline';
import { Mask } from '../../../engine/components/Mask';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { TalentOption } from './TalentOption';
import { TalentRealmNode } from './TalentRealmNode';

const SKY = [640, 930] as const;
const ROW = 180;

/** For each realm, the distance of its skills from the middle, and the height of the lines. */
const places = [
  [218, -10],
  [142, -10],
  [154, -9],
  [210, -8],
  [165, -10],
] as const;
const tones = ['green', 'blue', 'purple', 'orange', 'red'] as const;
const MEDAL = 42;
const SKILL = 55;

/** `side` is -1 on the left and 1 on the right. */
function option(name: string, side: number, [x, lineY]: readonly [number, number]): PrefabNode[] {
  const effect = (part: string, path: string, scale: number) =>
    node(`${name}${part}`, { scale }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));
  return [
    node(
      `${name}Line`,
      { at: [side * MEDAL, lineY], size: [x - MEDAL - SKILL, 16], anchor: [side < 0 ? 1 : 0, 0.5] },
      plate('ui/common/bar_blue'),
    ),
    node(
      name,
      { at: [side * x, 0], size: [110, 110] },
      comp(ScaleButton),
      comp(TalentOption, {
        button: ref(name, ScaleButton),
        frame: ref(`${name}Frame`, GameSprite),
        icon: ref(`${name}Icon`, GameSprite),
        nameLabel: ref(`${name}Name`, GameLabel),
        nameEdge: ref(`${name}Name`, LabelOutline),
        lock: ref(`${name}Lock`),
        glow: ref(`${name}Glow`, SpinePlayer),
        line: ref(`${name}Line`),
        burst: ref(`${name}Burst`, SpinePlayer),
      }),
      effect('Glow', 'rune_cyan', 1.6),
      sprite(`${name}Icon`, { size: [96, 96] }),
      sprite(`${name}Frame`, { size: [106, 106] }),
      node(`${name}Lock`, { scale: 0.8 }, picture('ui/common/lock')),
      outlined(`${name}Name`, '', { at: [0, -70], size: [170, 32], fontSize: 24 }),
      effect('Burst', 'burst_cyan', 0.9),
    ),
  ];
}

const realm = (place: (typeof places)[number], i: number): PrefabNode =>
  node(
    `realm${i}`,
    { at: [0, (2 - i) * ROW + 14] },
    comp(TalentRealmNode, {
      medal: ref(`medal${i}`),
      lock: ref(`lock${i}`),
      options: [ref(`left${i}`, TalentOption), ref(`right${i}`, TalentOption)],
    }),
    ...option(`left${i}`, -1, place),
    ...option(`right${i}`, 1, place),
    node(`medal${i}`, picture(`ui/icon/soul_${tones[i]}`)),
    node(
      `lock${i}`,
      { at: [0, -60], size: [130, 34] },
      plate('ui/common/shade'),
      text(`lockText${i}`, `境界${i + 1}解锁`, { fontSize: 22, color: PALE }),
    ),
  );

const path = (_: unknown, i: number): PrefabNode =>
  node(
    `path${i}`,
    { at: [0, (2 - i) * ROW + 14 - MEDAL], size: [16, ROW - 2 * MEDAL], anchor: [0.5, 1] },
    node('light', { at: [0, MEDAL - ROW / 2], size: [ROW - 2 * MEDAL, 16], angle: 90 }, plate('ui/common/bar_blue')),
  );

export default popupFrame(
  'TalentRealmPopup',
  '天 赋',
  [690, 1130],
  node(
    'sky',
    { at: [0, 34], size: SKY },
    comp(Mask),
    node('stars', { at: [0, 60] }, picture('ui/bg/bg_night_sky')),
    node('dusk', { size: SKY, opacity: 150 }, plate('ui/common/black')),
  ),
  node('realms', { at: [0, 40] }, ...Array.from({ length: 4 }, path), ...places.map(realm)),
  text('hint', '点击选择/查看天赋', { at: [-180, -486], fontSize: 24, color: GOLD }),
  node('held', { at: [70, -486] }, row(), costList('costs')),
  button('resetBtn', '重置', { at: [230, -486], size: [160, 64], color: 'red' }),
);
