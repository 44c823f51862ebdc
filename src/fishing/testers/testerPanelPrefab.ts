import { comp, node, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { OptionListItem } from '../OptionListItem';

const WIDTH = 640;

const line = node(
  'testLine',
  { size: [WIDTH, 64] },
  comp(OptionListItem, { label: ref('testText', GameLabel) }),
  text('testText', '', { at: [-WIDTH / 2, 0], size: [WIDTH, 60], fontSize: 20, lineHeight: 28, ...left }),
);

const deeds = { Models: '精怪模型', Casts: '快速10连', Clear: 'clear', Items: '加道具', Book: '魂簿' };

/** For a `TesterPanel`. */
export const testerPanel = node(
  'testers',
  { active: false, touchThrough: true },
  button('testBtn', '调试', { at: [-296, 127], size: [96, 48], color: 'grey', fontSize: 22 }),
  node(
    'testBody',
    { at: [0, -420], size: [WIDTH + 24, 500], active: false },
    plate('ui/common/panel'),
    ...Object.entries(deeds).map(([name, label], i) =>
      button(`test${name}`, label, { at: [(i - 2) * 128, 212], size: [120, 52], fontSize: 22 }),
    ),
    scrollList('testLog', { at: [0, -34], size: [WIDTH, 410] }, { type: 'vertical' }, line, {
      itemClassName: 'OptionListItem',
    }),
  ),
);
