import { ResPath } from '../../core/res/ResPath';
import type { PointLike } from '../../engine/math';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { NoteKind } from './RhythmNoteComponent';
import { TapVerdict } from './TapVerdict';

/** The `TapVerdict` "verdict". Its words are those for an exact tap, a good one and a miss. */
export const tapVerdict = ({ x, y }: PointLike, [hit, good, miss]: readonly [string, string, string]): PrefabNode =>
  node(
    'verdict',
    { at: [x, y] },
    comp(TapVerdict, { lights: ['hit', 'good', 'miss'].map(light => ref(`${light}Light`, SpinePlayer)) }),
    verdict('hit', hit, 'burst_gold', '#ffe08a'),
    verdict('good', good, 'burst_green', '#8ff0b0'),
    verdict('miss', miss, 'burst_red', '#ff9a8a'),
  );

const verdict = (name: string, words: string, light: string, color: string): PrefabNode =>
  node(
    name,
    { active: false },
    node(`${name}Light`, { scale: 0.6 }, comp(SpinePlayer, { source: ResPath.effectPath(light), timeScale: 1.3 })),
    outlined(`${name}Words`, words, { fontSize: 44, color }),
  );

/** For the notes with this picture. */
export const tapButton = (kind: NoteKind, x: number, source: string): PrefabNode =>
  node(
    `btn_${kind}`,
    { at: [x, 0], size: [220, 180] },
    plate(kind === 1 ? 'ui/common/btn_red' : 'ui/common/btn_blue'),
    comp(ScaleButton, { pressSound: 'tap_drum' }),
    node(`sign${kind}`, { at: [0, 6], size: [120, 120] }, comp(GameSprite, { source, sizeMode: 'custom' })),
  );
