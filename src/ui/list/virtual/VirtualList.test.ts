import { beforeEach, expect, test } from 'vitest';
import { TickMgr } from '../../../core/time/TickMgr';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { Layout } from '../../../engine/components/Layout';
import { ScrollView } from '../../../engine/components/ScrollView';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { drag, press, release } from '../../../engine/headless/touch';
import { instantiate } from '../../../engine/instantiate';
import { comp, node } from '../../../engine/prefab';
import { setErrorReporter } from '../../../engine/report';
import { FadeTransition } from '../../view/transitions/FadeTransition';
import { VirtualCell } from './VirtualCell';
import { VirtualList, VirtualListEventType } from './VirtualList';

interface Letter {
  id: string;
  title: string;
}

class LetterCell extends VirtualCell<Letter> {
  private readonly title = this.c('title', Label);

  override redraw() {
    this.title.string = this.data.title;
  }

  get text() {
    return this.title.string;
  }
}

const letter = node('letter', { size: [200, 100] }, comp(FadeTransition), node('title', comp(Label)));
registerPrefabs({ 'LetterRow.prefab.ts': { default: letter } });

const letters = (count: number, title = 'letter') =>
  Array.from({ length: count }, (_, i): Letter => ({ id: `id${i}`, title: title + i }));

const frames = (count: number) => {
  for (let i = 0; i < count; i++) {
    TickMgr.Ins.tick(1 / 60);
    clock.advance(1 / 60);
  }
};

let list: VirtualList<LetterCell>;

/** A view of 200 x 400. */
function letterList(path?: string): void {
  const root = instantiate(
    new Prefab(
      node('letters', { size: [200, 400] }, comp(ScrollView), node('rows', { size: [200, 400] }, comp(Layout), letter)),
    ),
  );
  engine.root.addChild(root);
  const rows = root.getChild('rows')!;
  const scroll = root.getComponent(ScrollView)!;
  scroll.content = rows;
  list = new VirtualList<LetterCell>();
  list.init(scroll, rows, path ?? rows.getChild('letter')!, LetterCell);
}

beforeEach(() => letterList());

const shown = () =>
  [...list.pool.activeCells.values()]
    .sort((a, b) => a.index - b.index)
    .map(cell => (cell.root ? cell.text : '-'))
    .join(' ');

test('cells come at once, their nodes with the next tick; those that stay visible keep them', () => {
  list.pool.batchSize = 2;
  list.items = letters(100);
  list.onShow();
  expect(shown()).toBe('- - - - -');
  frames(1);
  expect(shown()).toBe('letter0 letter1 letter2 letter3 letter4');
  const cells = [...list.pool.activeCells.values()];
  list.scrollToIndex(2);
  expect(shown()).toBe('letter2 letter3 letter4 letter5 letter6');
  expect(list.pool.activeCells.get('id3')).toBe(cells[3]);
  expect([cells[3]!.y, cells[3]!.root!.worldRect().top]).toEqual([-350, 740]);
  expect([...list.pool.activeCells.values()].every(cell => cells.includes(cell))).toBe(true);
  list.scrollToIndex(0);
  expect(shown()).toBe('letter0 letter1 letter2 letter3 letter4');

  list.items = letters(2, 'new');
  frames(1);
  expect(shown()).toBe('new0 new1');
  list.items = [];
  expect(shown()).toBe('');
});

test('an element that can’t be shown costs only its own cell', () => {
  const errors: unknown[] = [];
  setErrorReporter(error => errors.push(error));
  const [first, , third] = letters(3);
  const damaged = {
    id: 'damaged',
    get title(): string {
      throw new Error('no title');
    },
  };
  list.items = [first!, damaged, undefined as unknown as Letter, third!];
  list.onShow();
  frames(1);
  expect([shown(), errors.length]).toEqual(['letter0  letter2', 1]);
});

test('a list that only changes keeps its place, as far as it is still there', () => {
  list.items = letters(100);
  list.onShow();
  list.scrollToIndex(50);
  list.updateItems(letters(99, 'new'));
  frames(1);
  expect(shown()).toBe('new50 new51 new52 new53 new54');
  list.updateItems(letters(10));
  frames(1);
  expect(shown()).toBe('letter6 letter7 letter8 letter9');
});

test('a shorter list may come while the player drags the old one beyond its end', () => {
  list.items = letters(10);
  list.onShow();
  list.scrollToIndex(9);
  frames(2);
  press({ x: 360, y: 640 });
  drag({ x: 360, y: 1240 });
  release();
  list.items = letters(1, 'new');
  frames(1);
  expect(shown()).toBe('new0');
});

test('it begins at its start whenever it is shown, or where it was sent before', () => {
  list.items = letters(100);
  list.onShow();
  list.scrollToIndex(50);
  list.onHide();
  list.onShow();
  frames(1);
  expect(shown()).toMatch(/^letter0 /);
  list.onHide();
  list.scrollToIndex(50);
  list.onShow();
  frames(1);
  expect(shown()).toMatch(/^letter50 /);
});

test('hidden while its template is loaded, the list loads it again when it is shown', () => {
  letterList('ui/LetterRow');
  list.items = letters(1);
  list.onShow();
  list.onHide();
  frames(3);
  expect(shown()).toBe('');
  list.onShow();
  frames(3);
  expect(shown()).toBe('letter0');
  const { root } = list.pool.activeCells.get('id0')!;
  list.dispose();
  expect(root!.isValid).toBe(false);
});

test('cells appear in groups, until the player scrolls', () => {
  const log: string[] = [];
  const note = (type: VirtualListEventType) =>
    list.on(type, (_, [order]: [number?]) => log.push(`${VirtualListEventType[type]} ${order ?? ''}`.trim()), log);
  list.entrance.entranceGroup = 2;
  list.items = letters(100);
  list.onShow();
  for (let type = 0; type < 4; type++) note(type);
  const opacities = () => [...list.pool.activeCells.values()].map(cell => cell.root!.opacity);
  frames(8);
  const [a, b, c, , e] = opacities();
  expect([a! > c!, a === b, c! > e!, e]).toEqual([true, true, true, 0]);
  expect(log.splice(0)).toEqual([0, 1, 2, 3, 4].map(order => `PlayStart ${order}`));
  frames(14);
  expect(log.splice(0)).toEqual(['PlayEnd 0', 'PlayEnd 1']);
  let atFirstMove: number[] = [];
  list.scrollView!.node.once('scrolling', () => (atFirstMove = opacities()), log);
  press({ x: 360, y: 640 });
  drag({ x: 360, y: 940 });
  release();
  expect(atFirstMove).toEqual([255, 255, 255, 255, 255]);
  expect(log.splice(0, 6)).toEqual(['ScrollBegan', ...[0, 1, 2, 3, 4].map(order => `PlayEnd ${order}`)]);
  frames(5);
  expect([shown(), new Set(opacities())]).toEqual(['letter3 letter4 letter5 letter6 letter7', new Set([255])]);
});
