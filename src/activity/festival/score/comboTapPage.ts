import { ResPath } from '../../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { startPanel } from '../../../minigame/panel/startPanel';
import { tapButton, tapVerdict } from '../../../minigame/voidTower/tapParts';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel, sceneFrame } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ComboTapNote } from './ComboTapNote';
import { ComboTapTrack } from './ComboTapTrack';

interface Dress {
  title: string;
  landscape: string;
  dancer: string;
  /** Icons of the notes and of their buttons. */
  notes: readonly [left: string, right: string];
}

/** From the middle of the screen. */
const LINE = -170;
const TRACK = -191;

/** The tapping game as a festival dresses it. */
export const comboTapPage = (name: string, { title, landscape, dancer, notes }: Dress): PrefabNode => {
  const pictures = notes.map(icon => ResPath.uiPath(`icon/${icon}`));
  return sceneFrame(
    name,
    title,
    landscape,
    spine('shine', 'gold_light', { at: [0, 300], scale: 2.8, opacity: 90 }, 'idle2'),
    node('floor', { at: [0, 96], scale: 2 }, picture('ui/battle/standing_place_gold')),
    node(
      'dancer',
      { at: [0, 90], scale: 1.4 },
      comp(SpineModelComponent, { source: ResPath.modelPath(`${dancer}/${dancer}`) }),
    ),
    node(
      'gamePanel',
      { size: [720, 1280], touchThrough: true, active: false },
      panel(
        'points',
        { at: [-230, 440], size: [200, 76] },
        outlined('lbNode', '', { size: [180, 56], fontSize: 40, color: GOLD }),
      ),
      node(
        'series',
        { at: [240, 440], size: [0, 60] },
        row(6),
        outlined('comboLb', '0', { fontSize: 52, color: GOLD }),
        outlined('comboCaption', '连击', { fontSize: 26 }),
      ),
      node(
        'track',
        { at: [0, TRACK], size: [720, 130] },
        plate('ui/common/shade'),
        comp(ComboTapTrack, { template: ref('note'), hitLine: ref('hitLine') }),
        node('hitLine', { at: [LINE, 0], size: [110, 110] }, picture('ui/guide/target_ring')),
        node(
          'note',
          { at: [-3000, 0], size: [84, 84] },
          comp(ComboTapNote, { icon: ref('note', GameSprite), pictures }),
          comp(GameSprite, { sizeMode: 'custom' }),
        ),
      ),
      tapVerdict({ x: LINE, y: TRACK + 110 }, ['完美', '不错', '错过']),
    ),
    startPanel(
      { at: [0, -130] },
      node(
        'plays',
        { size: [0, 34] },
        row(8),
        text('playsCaption', '今日剩余', { fontSize: 24 }),
        outlined('attempts', '', { fontSize: 28, color: GOLD }),
      ),
    ),
    node('buttons', { at: [0, -440] }, tapButton(1, -140, pictures[0]!), tapButton(2, 140, pictures[1]!)),
  );
};
