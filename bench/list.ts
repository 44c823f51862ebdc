import { RegisterClass } from '../src/core/base/RegisterClass';
import { Prefab } from '../src/engine/assets/Prefab';
import { Label } from '../src/engine/components/Label';
import { Layout } from '../src/engine/components/Layout';
import { Mask } from '../src/engine/components/Mask';
import { ScrollView } from '../src/engine/components/ScrollView';
import { Sprite } from '../src/engine/components/Sprite';
import { engine } from '../src/engine/Engine';
import { field } from '../src/engine/fields';
import { useHeadlessDrivers } from '../src/engine/headless/drivers';
import { instantiate } from '../src/engine/instantiate';
import { comp, node, ref } from '../src/engine/prefab';
import { BaseItem } from '../src/ui/list/BaseItem';
import { LayoutListView } from '../src/ui/list/LayoutListView';
import { ScrollListView } from '../src/ui/list/ScrollListView';
import type { BenchRow } from './BenchRow';

const ROWS = 1000;
const FRAMES = 10;
const RUNS = 5;

interface Hero {
  name: string;
  power: number;
}

@RegisterClass('BenchHeroRow')
class BenchHeroRow extends BaseItem<Hero> {
  @field name!: Label;
  @field power!: Label;

  override onRefresh() {
    this.name.string = this.data.name;
    this.power.string = `${this.data.power}`;
  }
}

/** A window 800 high with rows of 100, each with a frame, an icon, three stars and two texts. */
function heroWindow(list: typeof ScrollListView | typeof LayoutListView): Prefab {
  const row = node(
    'row',
    { size: [600, 100] },
    comp(Sprite),
    comp(BenchHeroRow, { name: ref('name', Label), power: ref('power', Label) }),
    node('icon', { at: [-240, 0], size: [90, 90] }, comp(Sprite)),
    node('name', { at: [0, 20] }, comp(Label)),
    node('power', { at: [0, -20] }, comp(Label)),
    node(
      'stars',
      { at: [200, 0] },
      comp(Layout, { type: 'horizontal' }),
      ...[1, 2, 3].map(star => node(`star${star}`, { size: [20, 20] }, comp(Sprite))),
    ),
  );
  const rows = comp(Layout, { type: 'vertical', resizeMode: 'container' });
  return new Prefab(
    node(
      'heroes',
      { size: [600, 800] },
      comp(ScrollView),
      comp(list),
      node('view', { size: [600, 800] }, comp(Mask), node('content', { size: [600, 0] }, rows, row)),
    ),
  );
}

/** The longest frame in milliseconds, the most cells that came in one, and how many there are in the end. */
function open(list: typeof ScrollListView | typeof LayoutListView): { longest: number; most: number; cells: number } {
  const items = Array.from({ length: ROWS }, (_, i): Hero => ({ name: `英雄${i}`, power: i * 1000 }));
  const root = instantiate(heroWindow(list));
  engine.root.addChild(root);
  root.getComponent<ScrollListView | LayoutListView>(list)!.items = items;
  const content = root.find('view/content')!;
  let longest = 0;
  let most = 0;
  for (let frame = 0; frame < FRAMES; frame++) {
    const before = content.children.length;
    const start = performance.now();
    engine.step();
    longest = Math.max(longest, performance.now() - start);
    most = Math.max(most, content.children.length - before);
  }
  const cells = content.children.length;
  root.destroy();
  engine.step();
  return { longest, most, cells };
}

/** The run in the middle, by its longest frame. */
function usual(list: typeof ScrollListView | typeof LayoutListView): ReturnType<typeof open> {
  const runs = Array.from({ length: RUNS }, () => open(list));
  return runs.sort((a, b) => a.longest - b.longest)[RUNS >> 1]!;
}

export default async function bench(): Promise<BenchRow[]> {
  useHeadlessDrivers();
  const few = usual(ScrollListView);
  const all = usual(LayoutListView);
  return [
    {
      name: `longest frame while a list of ${ROWS.toLocaleString('en')} rows opens`,
      value: few.longest,
      unit: 'ms',
      peer: all.longest,
      limit: 'at most 16 ms; peer: every row has a cell',
      ok: few.longest <= 16,
    },
    {
      name: 'its cells',
      value: few.cells,
      unit: 'cells',
      peer: all.cells,
      limit: 'one screen, at most 5 new ones a frame',
      ok: few.cells <= 9 && few.most <= 5,
    },
  ];
}
