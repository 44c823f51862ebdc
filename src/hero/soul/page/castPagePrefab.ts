import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { button, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { column, fill, row } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { elementRing } from './elementRingPrefab';

const WIDTH = 680;
const SIDE = 306;
/** The corners around the ring. */
const corners = [
  [-SIDE, 280],
  [SIDE, 280],
  [-SIDE, -220],
  [SIDE, -220],
] as const;

const effect = (name: string, path: string, scale: number): PrefabNode =>
  node(name, { at: [0, -40], scale }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

/** Stands on the lower edge of a page and is as high as what it holds. */
export const castPart = (name: string, ...rows: PrefabNode[]): PrefabNode =>
  panel(name, { size: [WIDTH, 0], anchor: [0.5, 0], active: false }, column(12, 18), ...rows);

interface PageParts {
  /** In the middle of the ring. */
  centre: readonly PrefabNode[];
  /** Name, caption and picture of the buttons in the corners. */
  buttons: readonly (readonly [name: string, caption: string, icon: string])[];
  parts: readonly PrefabNode[];
}

/** A page of the forge: what takes up souls stands amid the elements. `CastEffects` play around it. */
export const castPage = (name: string, { centre, buttons, parts }: PageParts): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    node(
      'top',
      { size: [WIDTH, 48] },
      fill({ top: 112 }),
      node('titlePlate', { at: [-140, 0], size: [400, 52] }, plate('ui/common/shade')),
      outlined('lbTitle', '', { at: [-140, 0], size: [380, 44], fontSize: 30, color: GOLD }),
      node('held', { at: [330, 0], anchor: [1, 0.5] }, row(), costList('costs')),
    ),
    node(
      'middle',
      { size: [720, 600] },
      fill({ centerX: 0, centerY: 110 }),
      elementRing({}, ...centre),
      button('switchBtn', '切 换', { at: [0, -222], size: [140, 56], fontSize: 26 }),
      ...buttons.map(([button, caption, icon], i) => sideButton(button, caption, icon, { at: corners[i] })),
      effect('gather', 'summon_purple', 2),
      effect('strike', 'burst_gold', 2.4),
      effect('breakthrough', 'summon_gold', 3),
    ),
    node('bottom', { size: [WIDTH, 0] }, fill({ bottom: 128 }), ...parts),
    node(
      'curtain',
      { active: false, size: [720, 1280] },
      fill({ top: -200, bottom: -200, left: 0, right: 0 }),
      comp(InputBlocker),
    ),
  );
