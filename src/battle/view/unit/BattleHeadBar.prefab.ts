import { comp, node, ref } from '../../../engine/prefab';
import { plate } from '../../../ui/prefabs/pictures';
import { BuffIconList } from '../hud/BuffIconList';
import { buffIcons } from '../hud/hudPrefabs';
import { UnitHeadBar } from './UnitHeadBar';

const WIDTH = 78;

const line = (name: string, y: number, height: number, picture: string) =>
  node(name, { at: [-WIDTH / 2, y], size: [WIDTH, height], anchor: [0, 0.5] }, plate(`ui/common/${picture}`));

export default node(
  'BattleHeadBar',
  comp(UnitHeadBar, {
    hpLine: ref('hpLine'),
    hpLineRight: ref('hpLineRight'),
    hpBg: ref('hpBg'),
    shieldLine: ref('shieldLine'),
    angerLine: ref('angerLine'),
    angerBg: ref('angerBg'),
    buffIcons: ref('buffIcons', BuffIconList),
  }),
  node('ground', { at: [0, 10], size: [WIDTH + 6, 22] }, plate('ui/common/bar_bg')),
  line('hpBg', 13, 9, 'bar_yellow'),
  line('hpLine', 13, 9, 'bar_green'),
  line('hpLineRight', 13, 9, 'bar_red'),
  line('shieldLine', 17, 3, 'bar_blue'),
  line('angerBg', 4, 5, 'bar_yellow'),
  line('angerLine', 4, 5, 'bar_blue'),
  buffIcons('buffIcons', { at: [0, 36] }),
);
