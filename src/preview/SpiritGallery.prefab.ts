import { comp, node, ref } from '../engine/prefab';
import { WeeklySceneItem } from '../fishing/gear/WeeklySceneItem';
import { EssenceKindGroupItem } from '../fishing/jar/EssenceKindGroupItem';
import type { EssenceSellItem } from '../fishing/jar/EssenceSellItem';
import { SPIRIT_ROW, sellRow } from '../fishing/jar/spiritRowPrefab';
import { LayoutListView } from '../ui/list/LayoutListView';
import { GOLD } from '../ui/prefabs/colors';
import { windowFrame } from '../ui/prefabs/frames';
import { column } from '../ui/prefabs/layouts';
import { layoutList } from '../ui/prefabs/lists';
import { plate, sprite } from '../ui/prefabs/pictures';
import { left, right, text } from '../ui/prefabs/texts';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';

const [WIDTH] = SPIRIT_ROW;

const group = node(
  'group',
  { size: [WIDTH, 0] },
  column(6),
  comp(EssenceKindGroupItem, {
    kindLabel: ref('kindName', GameLabel),
    countLabel: ref('kindCount', GameLabel),
    slots: ref('slots', LayoutListView<EssenceSellItem>),
  }),
  node(
    'kindHead',
    { size: [WIDTH, 40] },
    text('kindName', '', { at: [-WIDTH / 2, 0], fontSize: 28, color: GOLD, ...left }),
    text('kindCount', '', { at: [WIDTH / 2, 0], fontSize: 24, ...right }),
  ),
  layoutList('slots', { size: SPIRIT_ROW }, { type: 'vertical', spacingY: 6 }, sellRow('slot')),
);

const scene = node(
  'scene',
  { size: [190, 130] },
  plate('ui/common/panel'),
  comp(WeeklySceneItem, {
    picture: ref('scenePicture', GameSprite),
    name_lb: ref('sceneName', GameLabel),
    time_lb: ref('sceneTime', GameLabel),
    mark: ref('sceneMark'),
  }),
  sprite('scenePicture', { at: [0, 26], size: [64, 64] }),
  text('sceneName', '', { at: [0, -18], fontSize: 24 }),
  text('sceneTime', '', { at: [0, -44], size: [184, 28], fontSize: 18 }),
  node('sceneMark', { size: [190, 130] }, plate('ui/common/select_frame')),
);

export default windowFrame(
  'SpiritGallery',
  '精魄与渡口',
  layoutList('groups', { at: [0, 520], anchor: [0.5, 1] }, { type: 'vertical', spacingY: 8 }, group),
  layoutList('scenes', { at: [48, -530] }, { type: 'horizontal', spacingX: 8 }, scene),
);
