import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { teamMembers, teamPanel } from '../../../social/team/teamPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { background } from '../../../ui/prefabs/frames';
import { outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { sceneHelp, scenePage } from '../../view/actPage';

const WIDTH = 720;

/** The captain in front. */
const places = [
  [0, -100],
  [-140, 20],
  [140, 20],
  [-276, -80],
  [276, -80],
] as const;

/** Of a `TeamActView`: `advice` is for who has no team. The lowest 300 units are for the activity itself. */
export const teamPage = (name: string, landscape: string, advice: string, ...parts: PrefabNode[]): PrefabNode =>
  scenePage(
    name,
    background(landscape),
    [sceneHelp],
    node(
      'alone',
      { at: [0, 40] },
      node('ownModel', comp(SpinePlayer)),
      outlined('myName1', '', { at: [0, -28], size: [260, 36], fontSize: 26 }),
      outlined('advice', advice, { at: [0, -68], fontSize: 24, color: GOLD }),
    ),
    node(
      'together',
      { at: [0, 60], size: [WIDTH, 420] },
      outlined('teamName', '', { at: [0, 240], size: [400, 40], fontSize: 30, color: GOLD }),
      teamMembers('members', { size: [WIDTH, 420] }, places),
    ),
    teamPanel('teamPanel', { at: [0, -136] }),
    ...parts,
  );
