/*
 * Runs `ScrollListView` without a screen and checks which cells exist, where they lie and what
 * they show. `mailList` builds a list of mail rows, a test sets `items`, lets frames or time pass,
 * and then reads the cells. Nothing is built at the moment `items` is set, so each test has to
 * step far enough: one frame of waiting, then up to five new cells a frame. Tests of the opening
 * move the clock instead, as cells start at set times.
 */
import { expect, test } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import type { Layout } from '../../engine/components/Layout';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { show } from '../../engine/headless/show';
import { drag, press, release, tap } from '../../engine/headless/touch';
import { Node } from '../../engine/Node';
import { comp, type Fields, type NodeProps, node, type PrefabComponent } from '../../engine/prefab';
import { setErrorReporter } from '../../engine/report';
import { scrollList } from '../prefabs/lists';
import { FadeTransition } from '../view/transitions/FadeTransition';
import { BaseItem } from './BaseItem';
import { ScrollListView } from './ScrollListView';

/**
 * Without an `itemKey` the list uses the index as key, and a new list then takes all cells back
 * first.
 */
interface Mail {
  name: string;
  itemKey?: string;
}

@RegisterClass('MailRow')
class MailRow extends BaseItem<Mail> {}

interface Options {
  list?: Fields<ScrollListView>;
  layout?: Fields<Layout>;
  /** 40 high. */
  row?: NodeProps;
  /** On each row. */
  cell?: PrefabComponent[];
}

/** A view of 200 x 400. */
function mailList({ list = {}, layout = {}, row = {}, cell = [] }: Options = {}): ScrollListView<MailRow> {
  // By default the view holds ten rows of 40, and the row that begins at its lower edge counts as
  // visible too, since floor(400 / 40) = 10. That makes 11 cells, 0 to 10.
  const prefab = scrollList(
    'mails',
    { size: [200, 400] },
    { type: 'vertical', ...layout },
    node('row', { size: [200, 40], ...row }, comp(MailRow), ...cell),
    list,
  );
  return show(prefab, ScrollListView<MailRow>);
}

const mails = (count: number, name = 'mail'): Mail[] => Array.from({ length: count }, (_, i) => ({ name: name + i }));
/**
 * Five frames finish a default list: one of waiting, then 5, 10 and 11 cells, and a last one that
 * finds nothing to build and emits `CellsBuilt`.
 */
const frames = (count: number) => {
  for (let i = 0; i < count; i++) engine.step();
};
/** What the cells show, by index. */
const shown = (list: ScrollListView<MailRow>) =>
  [...list.cells].sort((a, b) => a.index - b.index).map(cell => cell.node.getComponent(MailRow)!.data.name);

test('cells come a few a frame, for what is seen only', () => {
  const list = mailList({ layout: { spacingY: -4 } });
  const log: unknown[] = [];
  list.on(ListViewEnum.CellsBuilt, (_, args) => log.push(args), log);
  list.items = mails(100);
  const counts = Array.from({ length: 6 }, () => {
    engine.step();
    return [list.cells.length, log.length];
  });
  // Rows overlap by 4, so the step is 36 and the last visible row is floor(400 / 36) = 11, which
  // makes 12 cells. The event comes a frame after the last cell, and only once.
  expect(counts.join(' ')).toBe('0,0 5,0 10,0 12,0 12,1 12,1');
  expect(log).toEqual([[0, 12]]);
  expect(list.getCellComponent(11)!.data.name).toBe('mail11');
  expect([list.getCellNode(12), list.getCellNode(99)]).toEqual([undefined, undefined]);
});

test('cells that leave the view come back at the other end', () => {
  const list = mailList();
  list.items = mails(1000);
  frames(5);
  const { children } = list.content!;
  const nodes = [...children];
  list.scrollToIndex(500);
  // One frame is enough, because spare cells are not held to the limit for new ones. Row 500 lies
  // at 20000, so rows 500 to 510 are seen; none of them had a cell, and all 11 are reused.
  frames(1);
  expect(shown(list)).toEqual(
    mails(511)
      .slice(500)
      .map(mail => mail.name),
  );
  expect(children.every(node => nodes.includes(node))).toBe(true);
  expect(list.getCellNode(500)!.worldRect().top).toBe(list.node.worldRect().top);
  list.scrollView!.scrollTo(0, 0);
  frames(2);
  expect(shown(list)[0]).toBe('mail0');
  expect(list.scrollView!.offset().y).toBe(0);
});

test('a new list begins at its start, an updated one stays where it is', () => {
  const list = mailList();
  const tip = new Node('nobody');
  list.emptyTip = tip;
  list.items = mails(100);
  frames(5);
  list.scrollToIndex(50);
  frames(1);
  // Only marks the data as changed. The range stays 50 to 60, and the next frame writes the new
  // elements into the same cells.
  list.updateItems(mails(100, 'new'));
  frames(1);
  expect([shown(list)[0], tip.active]).toEqual(['new50', false]);
  list.setItem(50, { name: 'other' });
  // No frame in between: `setItem` writes into a visible cell at once.
  expect(list.getCellComponent(50)!.data.name).toBe('other');
  const nodes = new Set(list.content!.children);
  list.items = mails(100, 'third');
  frames(1);
  expect([shown(list)[0], list.cells.length]).toEqual(['third0', 11]);
  expect(list.cells.every(cell => nodes.has(cell.node))).toBe(true);
  list.items = [];
  // No frame here either: setting `items` takes the cells back and switches the tip itself.
  expect([list.cells.length, tip.active]).toEqual([0, true]);
});

test('cells whose keys are in the new list too are not taken away', () => {
  const list = mailList();
  const keyed = (keys: string) => [...keys].map(itemKey => ({ name: itemKey, itemKey }));
  list.items = keyed('abc');
  frames(3);
  const [a, b, c] = list.cells.map(cell => cell.node);
  list.items = keyed('axcd');
  // Only `b` has lost its key. Its cell becomes the one spare and serves `x` in the next frame,
  // while `d` gets a new node.
  expect([a!.active, b!.active, c!.active]).toEqual([true, false, true]);
  frames(1);
  expect(shown(list)).toEqual(['a', 'x', 'c', 'd']);
});

// Places are those of the cell's anchor, counted from the content's upper left corner with y going
// up. In the middle: ten cells of 10 leave 100 of 200 free, so the first centre is at 50 + 5 = 55.
// Across: 10 + 10 * 100 + 9 * 5 = 1055 long. Grid: two cells of 90 fit into 200, so five rows need
// 5 * 300 + 4 * 10 = 1540, and two visible rows end the range at 4. A cell wider than the content
// still gets one column.
test.each<[string, Options, { size: number[]; places: number[][]; range: number[] }]>([
  [
    'down',
    {},
    {
      size: [200, 400],
      places: [
        [100, -20],
        [100, -60],
      ],
      range: [0, 10],
    },
  ],
  [
    'down, hung up by the upper edge',
    { row: { anchor: [0.5, 1] } },
    {
      size: [200, 400],
      places: [
        [100, 0],
        [100, -40],
      ],
      range: [0, 10],
    },
  ],
  [
    'across, in the middle',
    { layout: { type: 'horizontal' }, row: { size: [10, 40] }, list: { alignCenter: true } },
    {
      size: [100, 400],
      places: [
        [55, -20],
        [65, -20],
      ],
      range: [0, 10],
    },
  ],
  [
    'across',
    { layout: { type: 'horizontal', paddingLeft: 10, spacingX: 5 }, row: { size: [100, 40] } },
    {
      size: [1055, 400],
      places: [
        [60, -20],
        [165, -20],
      ],
      range: [0, 2],
    },
  ],
  [
    'rows of a grid',
    { layout: { type: 'grid', spacingY: 10 }, row: { size: [90, 300] } },
    {
      size: [200, 1540],
      places: [
        [45, -150],
        [135, -150],
        [45, -460],
      ],
      range: [0, 4],
    },
  ],
  [
    'a grid narrower than one cell',
    { layout: { type: 'grid' }, row: { size: [300, 100] } },
    {
      size: [200, 1000],
      places: [
        [150, -50],
        [150, -150],
      ],
      range: [0, 5],
    },
  ],
])('places: %s', (_, options, expected) => {
  const list = mailList(options);
  list.items = mails(10);
  frames(4);
  const { width, height } = list.content!;
  const places = expected.places.map((_, index) => {
    const { x, y } = list.cellPos(index);
    return [x, y];
  });
  expect({ size: [width, height], places, range: [list.startIndex, list.endIndex] }).toEqual(expected);
});

test('a click tells the element, a drag does not', () => {
  const list = mailList();
  const log: unknown[] = [];
  const handler = (...args: unknown[]) => log.push(args);
  list.addClickHandler(handler, list, 'once');
  // The same function and target replace the earlier entry, so `once` never reaches the log.
  list.addClickHandler(handler, list, 'args');
  list.items = mails(100);
  frames(5);
  press(list.getCellNode(2)!);
  drag({ x: 360, y: 800 });
  release();
  expect(log).toEqual([]);
  list.scrollToIndex(20);
  frames(1);
  tap(list.getCellNode(22)!);
  // Needs no cell: element 3 is out of sight by now and is reported all the same.
  list.notifySelect(3);
  list.removeClickHandler(handler, list);
  list.notifySelect(4);
  expect(log).toEqual([
    ['args', 22, { name: 'mail22' }],
    ['args', 3, { name: 'mail3' }],
  ]);
});

test('the first screenful opens cell by cell, until the player scrolls', () => {
  // In groups of two, cells 0 and 1 start at 0 seconds, cells 2 and 3 at 0.1.
  const options: Options = { list: { playAppear: true, appearGroup: 2 }, cell: [comp(FadeTransition)] };
  const list = mailList(options);
  const log: string[] = [];
  list.setOnCellAppear(index => log.push(`${index}`));
  list.setOnAppearDone((index, isLast) => log.push(`${index} ${isLast ? 'last' : 'done'}`));
  const opacities = () => [0, 1, 2, 3].map(index => list.getCellNode(index)!.opacity);
  list.items = mails(4);
  clock.advance(0.1);
  const [a, b, c, d] = opacities();
  expect([a! > 0, b === a, c, d]).toEqual([true, true, 0, 0]);
  clock.advance(0.5);
  expect(opacities()).toEqual([255, 255, 255, 255]);
  expect(log).toEqual(['0', '1', '2', '3', '0 done', '1 done', '2 done', '3 last']);

  // Arms the opening again; otherwise the next list would not open cell by cell.
  list.appearDone = false;
  list.items = mails(100);
  clock.advance(0.1);
  expect(opacities()[3]).toBe(0);
  // The beginning of a scroll ends the opening at once, also for cells whose turn had not come.
  press(list.getCellNode(2)!);
  drag({ x: 360, y: 700 });
  release();
  expect(opacities()).toEqual([255, 255, 255, 255]);
  list.scrollToIndex(50);
  frames(1);
  expect(list.cells.every(cell => cell.node.opacity === 255)).toBe(true);
});

test('rows that run on beside the view open with its first screenful too', () => {
  const list = mailList({
    list: { playAppear: true },
    layout: { type: 'grid', startAxis: 'vertical' },
    row: { size: [100, 200] },
    cell: [comp(FadeTransition)],
  });
  list.items = mails(200);
  clock.advance(1);
  // Two rows of 100 columns: 0 to 2 and 100 to 102 are in sight. Cell 100 is the fourth seen, so
  // it waits 0.3 seconds; counted by index it would wait 10.
  expect(list.getCellNode(100)!.opacity).toBe(255);
});

test('a new element opens in its turn, however many cells the list has kept', () => {
  const list = mailList({ list: { playAppear: true }, cell: [comp(FadeTransition)] });
  const keyed = (...keys: string[]) => keys.map(itemKey => ({ name: itemKey, itemKey }));
  list.items = keyed('a', 'b', 'c', 'd', 'e', 'f');
  clock.advance(2);
  list.appearDone = false;
  // The cell of `a` is reused for `new`. Its delay follows from its place in the view, the first,
  // and is therefore 0.
  list.items = keyed('new', 'b', 'c', 'd', 'e', 'f');
  clock.advance(0.1);
  expect([shown(list)[0], list.getCellNode(0)!.opacity > 0]).toEqual(['new', true]);
});

test('a list that opens farther down begins there at once', () => {
  const list = mailList({ list: { playAppear: true }, cell: [comp(FadeTransition)] });
  list.items = mails(100);
  // Comes before the first frame, in which the list measures, scrolls and only then looks for
  // visible cells. Cell 50 is thus the first in place and has no delay.
  list.scrollToIndex(50);
  clock.advance(0.1);
  expect([list.startIndex, list.getCellNode(50)!.opacity > 0]).toEqual([50, true]);
});

test('what was scrolled while nobody saw it has its cells when it comes back', () => {
  const list = mailList();
  list.items = mails(100);
  frames(5);
  list.node.active = false;
  list.scrollView!.scrollTo(0, 2000);
  list.node.active = true;
  // Coming back marks the scroll as changed, so this frame finds row 2000 / 40 = 50.
  frames(1);
  expect(shown(list)[0]).toBe('mail50');
});

test('a template that is loaded first is held as long as the list lives', () => {
  const errors: string[] = [];
  setErrorReporter(error => errors.push((error as Error).message));
  registerPrefabs({ 'LoadedRow.prefab.ts': { default: node('loaded', { size: [200, 100] }, comp(MailRow)) } });
  const list = mailList({ list: { itemPath: 'ui/LoadedRow', itemScale: 0.5 } });
  const lost = mailList({ list: { itemPath: 'ui/Missing' } });
  // Neither list has a template yet. `update` returns before it clears its marks, so the elements
  // wait until one is there.
  list.items = lost.items = mails(3);
  clock.advance(0.2);
  // Rows of 100 at half scale are 50 high, with centres at 25, 75 and 125. Without a template the
  // other list builds nothing.
  expect([list.cells.map(cell => cell.node.y), lost.cells]).toEqual([[-25, -75, -125], []]);
  expect(errors).toEqual(['请写入正确路径: ui/Missing']);
  let prefab: Prefab | undefined;
  ResMgr.resInstance.load('ui/LoadedRow', Prefab, (_, asset) => {
    prefab = asset;
  });
  clock.advance(0.1);
  expect(prefab!.refCount).toBe(2);
  list.node.destroy();
  clock.advance(0.1);
  // One of the two references was the list's and went with it.
  expect(prefab!.refCount).toBe(1);
});
