/*
 * Assembles the page from the start panel, the status and the shooting stage, then adjusts its
 * list of children.
 */
import { scoreLine, startPanel } from '../../../minigame/panel/startPanel';
import { GOLD } from '../../../ui/prefabs/colors';
import { background } from '../../../ui/prefabs/frames';
import { outlined } from '../../../ui/prefabs/texts';
import { actPage } from '../../view/actPage';
import { shootStage, shootStatus } from './shootStage';

const page = actPage(
  'ActShootView',
  'spring_football',
  shootStatus,
  startPanel({ at: [0, -110] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);
// The best score goes with the banner while the goal takes its place.
page.children[0]!.children.push(scoreLine({ at: [316, -64], anchor: [1, 0.5] }));
// Has to follow the push above, since afterwards children[0] is the background.
page.children.unshift(background('ui/bg/bg_spring_stadium'), shootStage);

export default page;
