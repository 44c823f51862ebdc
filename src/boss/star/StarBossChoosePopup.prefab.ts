import { comp, node, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { StarBossChoiceCard } from './StarBossChoiceCard';

const CARD = [224, 330] as const;

const card = (name: string) =>
  node(
    name,
    { size: CARD },
    plate('ui/common/popup'),
    comp(StarBossChoiceCard, {
      mark: ref(`${name}Mark`),
      bossImg: ref(`${name}Boss`, GameSprite),
      bossName: ref(`${name}Name`, GameLabel),
      classes: ref(`${name}Classes`, GameLabel),
    }),
    node(`${name}Mark`, { size: [CARD[0] + 16, CARD[1] + 16], active: false }, plate('ui/common/selection')),
    sprite(`${name}Boss`, { at: [0, 58], size: [168, 168] }),
    outlined(`${name}Name`, '', { at: [0, -50], size: [196, 40], fontSize: 30, color: GOLD }),
    text(`${name}Caption`, '可用', { at: [0, -82], fontSize: 20 }),
    outlined(`${name}Classes`, '', { at: [0, -110], size: [176, 32], fontSize: 24 }),
  );

export default node(
  'StarBossChoosePopup',
  { size: [720, 900] },
  node('stars', { at: [0, 90], scale: 1.6 }, picture('ui/common/flare_5')),
  titleBar('今日魔星', { at: [0, 400] }),
  node('cards', ...['item01', 'item02', 'item03'].map(card)),
  button('confirmBtn', '选 定', { at: [0, -300], size: [240, 84], fontSize: 32 }),
);
