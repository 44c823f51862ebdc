import { Prefab } from '../../../engine/assets/Prefab';
import { asset, comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { iconParts } from '../../../ui/common/item/ItemIcon.prefab';
import { StarBar } from '../../../ui/common/item/StarBar';
import { starRow } from '../../../ui/common/item/StarBar.prefab';
import { MUTED } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { HoldProgressFill } from '../../../ui/widgets/HoldProgressFill';
import { HeroHeadItem } from './HeroHeadItem';
import { TeamHeroItem } from './TeamHeroItem';
import { TeamPosItem } from './TeamPosItem';

type Part = 'front' | 'back';

/** How much farther up the front row stands. */
const FRONT = 262;

/** Who stands in front is nearer to the enemies, and so farther up, as in battles. */
const places: readonly { part: Part; at: readonly [x: number, y: number] }[] = [
  { part: 'front', at: [-112, FRONT] },
  { part: 'front', at: [112, FRONT] },
  { part: 'back', at: [-224, 0] },
  { part: 'back', at: [0, 0] },
  { part: 'back', at: [224, 0] },
];

interface PlaceLook {
  size?: readonly [width: number, height: number];
  /** Of the hero. */
  scale?: number;
  fontSize?: number;
}

/** One position of a team: a `HeroHeadItem`. */
export function heroPlace(
  name: string,
  part: Part,
  at: readonly [x: number, y: number],
  { size = [190, 270], scale = 1, fontSize = 22 }: PlaceLook = {},
): PrefabNode {
  const line = fontSize * 1.2;
  const feet = 2 * line + 22 * scale;
  return node(
    name,
    { at, size, anchor: [0.5, 0] },
    comp(HeroHeadItem, {
      base: ref(`${name}Free`),
      content: ref(`${name}Content`),
      model: ref(`${name}Hero`, HeroSpine),
      levelLabel: ref(`${name}Level`, GameLabel),
      classIcon: ref(`${name}Class`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      stars: ref(`${name}Stars`, StarBar),
    }),
    node('place', { at: [0, feet], scale }, picture(`ui/team/standing_place_${part === 'front' ? 'red' : 'blue'}`)),
    outlined(`${name}Free`, '空位', { at: [0, feet], fontSize: fontSize - 2, opacity: 150 }),
    node(
      `${name}Content`,
      node('figure', { at: [0, feet], scale }, heroModel(`${name}Hero`)),
      starRow(`${name}Stars`, { at: [0, feet - 14 * scale], scale: 0.3 + 0.32 * scale }),
      node(
        'facts',
        { at: [0, line * 1.5], size: [0, line] },
        row(4),
        sprite(`${name}Class`, { size: [line, line] }),
        outlined(`${name}Level`, '', { fontSize }),
      ),
      outlined(`${name}Name`, '', { at: [0, line / 2], size: [size[0], line * 1.2], fontSize }),
    ),
  );
}

/** At the left end of a row. */
const rowMark = (part: Part, caption: string, y: number) =>
  node(
    part,
    { at: [-332, y + 76], size: [38, 76] },
    plate('ui/common/shade'),
    outlined('rowText', caption, { fontSize: 24, lineHeight: 30, color: part === 'front' ? '#ffb59c' : '#a9d8ff' }),
  );

/** A team as it fights, 640 wide and 540 high: a `TeamHeroItem`. Its place is the middle of the lower edge. */
export const teamBoard = (name: string, props: NodeProps = {}, fields: Fields<TeamHeroItem> = {}): PrefabNode =>
  node(
    name,
    { size: [640, 540], anchor: [0.5, 0], ...props },
    comp(TeamHeroItem, {
      slots: places.map((_, i) => ref(`${name}${i + 1}`, HeroHeadItem)),
      ghost: ref(`${name}Ghost`, HeroSpine),
      ...fields,
    }),
    rowMark('front', '前\n排', FRONT),
    rowMark('back', '后\n排', 0),
    ...places.map(({ part, at }, i) => heroPlace(`${name}${i + 1}`, part, at)),
    heroModel(`${name}Ghost`, { active: false }),
  );

/** The same in one row, 560 wide and 200 high, to look at. */
export const teamRow = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [560, 200], anchor: [0.5, 0], ...props },
    text('front', '前排', { at: [-168, 186], fontSize: 20, color: MUTED }),
    text('back', '后排', { at: [112, 186], fontSize: 20, color: MUTED }),
    comp(TeamHeroItem, { slots: places.map((_, i) => ref(`${name}${i + 1}`, HeroHeadItem)), locked: true }),
    ...places.map(({ part }, i) =>
      heroPlace(`${name}${i + 1}`, part, [(i - 2) * 112, 0], { size: [112, 165], scale: 0.5, fontSize: 18 }),
    ),
  );

/** The cell of a list of heroes beside a team: a `TeamPosItem`. */
export const teamHeroCell = (scale = 1): PrefabNode =>
  node(
    'cell',
    { size: [128 * scale, 166 * scale] },
    comp(TeamPosItem, {
      icon: ref('heroIcon', ItemIcon),
      nameLabel: ref('heroName', GameLabel),
      onPos: ref('placed'),
      teamMark: ref('placedText', GameLabel),
      pressRing: ref('held', HoldProgressFill),
    }),
    node(
      'heroIcon',
      { at: [0, 20 * scale], size: [110, 110], scale: 1.08 * scale },
      comp(ItemIcon, { starPrefab: asset(Prefab, 'StarBar'), showNum: false }),
      ...iconParts().filter(({ name }) => ['frame', 'icon', 'starParent', 'levelCorner'].includes(name)),
    ),
    node(
      'placed',
      { at: [-34 * scale, 68 * scale], size: [56, 30], active: false },
      plate('ui/common/shade'),
      outlined('placedText', '', { fontSize: 20, color: '#9dff6a' }),
    ),
    outlined('heroName', '', { at: [0, -62 * scale], size: [124 * scale, 32], fontSize: 22 * scale }),
    node(
      'held',
      { at: [0, 20 * scale], size: [110, 110], scale: 1.08 * scale },
      comp(GameSprite, {
        source: 'ui/common/selection',
        type: 'filled',
        fillType: 'radial',
        sizeMode: 'custom',
        fillRange: 0,
      }),
      comp(HoldProgressFill, { tipsImg: ref('held', GameSprite) }),
    ),
  );
