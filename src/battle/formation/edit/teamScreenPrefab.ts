import { node, type PrefabNode, ref } from '../../../engine/prefab';
import { classTabs } from '../../../ui/common/tab/classTabsPrefab';
import { iconButton } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';
import { teamBoard, teamHeroCell } from '../board/teamPrefabs';

/** The lower edge of the board, from the top of the screen, and its scale. */
const ALONE = [652, 1] as const;
const BELOW_OTHERS = [768, 0.8] as const;
/** From there to the list with its tabs. */
const GAP = 70;

function heroList(cell: PrefabNode): PrefabNode {
  const heroes = scrollList(
    'heroes',
    { size: [660, 360] },
    { type: 'grid', spacingX: 4, spacingY: 4, paddingTop: 8 },
    cell,
    { emptyTip: ref('emptyTip') },
  );
  heroes.components.push(fill()); // higher screens show more of them
  return heroes;
}

interface ScreenParts {
  /** Beside the title. */
  top?: readonly PrefabNode[];
  /** Above the team, which then is smaller: those whom it will fight. */
  enemies?: readonly PrefabNode[];
  /** Between the team and the list. */
  facts?: readonly PrefabNode[];
  /** Beside the button that leads back. */
  foot?: readonly PrefabNode[];
  /** The picture of a field that is seen from above. */
  scenery?: string;
  /** A `TeamPosItem`. */
  cell?: PrefabNode;
}

/** A screen with a team, the "board", and below it the heroes that could join it. */
export const teamScreen = (
  name: string,
  title: string,
  { top = [], enemies, facts = [], foot = [], scenery = 'ui/bg/bg_spring_meadow', cell = teamHeroCell() }: ScreenParts,
): PrefabNode => {
  const [board, scale] = enemies ? BELOW_OTHERS : ALONE;
  const list = board + GAP;
  return node(
    name,
    { size: [720, 1280] },
    fill(),
    node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
    node('field', { size: [720, 0] }, fill({ top: 190 }), node('scenery', { scale: 1.2 }, picture(scenery))),
    node('top', { size: [420, 76] }, fill({ top: 12 }), titleBar(title), ...top),
    node('boardPlace', { size: [720, 0] }, fill({ top: board }), teamBoard('board', {}, {}, { scale })),
    node('enemyPlace', { size: [720, 0] }, fill({ top: 92 }), ...(enemies ?? [])),
    node(
      'listBox',
      { size: [720, 500] },
      fill({ left: 0, right: 0, top: list, bottom: 0 }),
      plate('ui/common/window'),
      node('tabs', { size: [636, 84] }, fill({ top: 20 }), classTabs('classes')),
      node(
        'listPlace',
        { size: [660, 360] },
        fill({ top: 106, bottom: 112 }),
        heroList(cell),
        text('emptyTip', '没有这个职业的灵将', { fontSize: 26, color: MUTED }),
      ),
    ),
    node('facts', { size: [720, 56] }, fill({ top: list - 62 }), ...facts),
    node(
      'foot',
      { size: [720, 96] },
      fill({ bottom: 10 }),
      iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
      ...foot,
    ),
  );
};
