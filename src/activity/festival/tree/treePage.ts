import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { landscape, panel } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { sceneHelp, scenePage } from '../../view/actPage';

const care = (name: string, color: 'green' | 'yellow') => button(name, '', { size: [132, 60], fontSize: 26, color });

/** Of a `TreeView`. */
export const treePage = (name: string): PrefabNode =>
  scenePage(
    name,
    landscape('scene'),
    [sceneHelp],
    node(
      'garden',
      { at: [0, 20], size: [720, 620] },
      node('treeSpine', { at: [0, -260] }, comp(SpinePlayer, { defaultAction: 'idle' })),
      node('treeImg', { at: [0, -250], anchor: [0.5, 0] }, comp(GameSprite)),
      heroModel('helper', { at: [-262, -270], scale: 0.9 }),
      node('effect', { active: false }, comp(SpinePlayer)),
      node(
        'care',
        { size: [720, 620], touchThrough: true },
        care('muckBtn', 'yellow'),
        care('cutBtn', 'green'),
        care('waterBtn', 'green'),
        care('pestBtn', 'green'),
      ),
    ),
    panel(
      'growth',
      { size: [692, 206] },
      fill({ bottom: 10 }),
      node(
        'score',
        { at: [-186, 62], size: [0, 44] },
        row(10),
        outlined('scoreName', '', { fontSize: 24 }),
        outlined('curNum', '', { fontSize: 34, color: GOLD }),
      ),
      node('gainPlace', { at: [-40, 62] }, outlined('gain', '', { fontSize: 32, color: GOLD, active: false })),
      outlined('careCount', '', { at: [180, 62], fontSize: 26 }),
      outlined('note', '', { at: [0, 14], size: [660, 32], fontSize: 22 }),
      node(
        'ways',
        { at: [0, -52], size: [0, 72] },
        row(20),
        button('goalsBtn', '目标奖励', { size: [190, 68], fontSize: 26, color: 'blue' }),
        button('rankBtn', '排行', { size: [190, 68], fontSize: 26, color: 'blue' }),
        button('giftBtn', '成长礼包', { size: [190, 68], fontSize: 26, color: 'purple' }),
      ),
    ),
  );
