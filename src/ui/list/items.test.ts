/*
 * Checks list cells and the helpers around them on a headless engine: bindings that fill a cell's
 * parts, a limit on how many cells may be chosen, a check box that can refuse, and a carousel that
 * snaps to a cell. Each test builds a prefab, puts it on the engine through show, feeds it data
 * and then compares nodes, state and a log of callbacks. Time moves by the single step in show or
 * by clock.advance, so a timed scroll is over only once the test has advanced the clock far
 * enough.
 */
import { expect, test } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { Prefab } from '../../engine/assets/Prefab';
import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { Toggle } from '../../engine/components/Toggle';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { GreyEffect } from '../widgets/GreyEffect';
import { BaseItem } from './BaseItem';
import { ScrollListMultiSelect } from './helpers/ScrollListMultiSelect';
import { LayoutListView } from './LayoutListView';
import { bind, RenderHandlerKind } from './ListItemRenderComponentHandler';
import { ScrollListView } from './ScrollListView';
import { SnapCarousel } from './SnapCarousel';
import { type ToggleListData, ToggleListItem } from './ToggleListItem';

/**
 * The node joins the root before the step, so its components get one frame there before a test
 * reads them.
 */
function show(prefab: PrefabNode): Node {
  const root = instantiate(new Prefab(prefab));
  engine.root.addChild(root);
  engine.step();
  return root;
}

interface Prize {
  name: string;
  taken?: boolean;
}

@RegisterClass('PrizeCell')
class PrizeCell extends BaseItem<Prize> {
  calls: string[] = [];

  /**
   * One answer ends up in several places: the test finds active, color and scaleX on the node,
   * fontSize on its Label and setGrey in the GreyEffect.
   */
  look() {
    return { active: true, color: Color.fromHex('#ff0000'), scaleX: 2, setGrey: this.data.taken, fontSize: 30 };
  }

  /**
   * Bound as CallOnly, so the answer must not be applied: the title stays active although this
   * says false.
   */
  note(text: string) {
    this.calls.push(text);
    return { active: false };
  }

  override onRefresh(keys: readonly string[]) {
    this.calls.push(`refresh ${keys}`);
  }
}

test('a cell writes what its bindings answer to the parts below it', () => {
  // PrizeCell declares no member called nothing, so the last binding also checks that a cell gets
  // by without the handler it names.
  const bindings = [
    bind('title', Label, 'mapField', { text: 'string,name', key: 'name' }),
    bind('title', Label, 'look'),
    bind('title', Label, 'note', { text: 'noted', applyKind: RenderHandlerKind.CallOnly }),
    bind('title', GreyEffect, 'nothing'),
  ];
  const cell = show(node('cell', comp(PrizeCell, { bindings }), node('title', comp(Label)))).getComponent(PrizeCell)!;
  const title = cell.node.getChild('title')!;
  cell.data = undefined;
  expect(cell.calls).toEqual([]);
  cell.data = { name: 'sword', taken: true };
  // A whole new data object refreshes with an empty list of keys, hence the blank after refresh.
  expect(cell.calls).toEqual(['noted', 'refresh ']);
  expect([title.active, title.color.toHex(), title.scaleX, title.scaleY]).toEqual([true, '#ff0000', 2, 1]);
  expect([title.getComponent(Label)!.string, title.getComponent(Label)!.fontSize]).toEqual(['sword', 30]);
  expect(title.getComponent(GreyEffect)!.enabled).toBe(true);
  cell.data.name = 'shield';
  // The data object is still the same one, so the keys say what to draw again. A key that Prize
  // doesn't have is handed to onRefresh as well.
  cell.refreshKeys(['name', 'other']);
  expect([title.getComponent(Label)!.string, cell.calls.at(-1)]).toEqual(['shield', 'refresh name,other']);
});

// With 0 there is no limit. With 1 a new choice replaces the old one, and the second tap on 7
// clears it, which leaves nothing. With 2 the first tap on 7 is ignored because 3 and 5 take both
// places; tapping 3 frees one, and the next tap on 7 counts.
test.each([
  [0, [3, 5, 5, 7, 9], [3, 7, 9], 'on3 on5 off5 on7 on9'],
  [1, [3, 5, 7, 7], [], 'on3 off3 on5 off5 on7 off7'],
  [2, [3, 5, 7, 3, 7], [5, 7], 'on3 on5 off3 on7'],
])('of a list, at most %d may be chosen', (maxSelect, clicks, chosen, told) => {
  const log: string[] = [];
  // The class is declared anew for each row, so maxSelect in the name keeps the registrations
  // apart.
  @RegisterClass(`ChoiceCell${maxSelect}`)
  class ChoiceCell extends BaseItem {
    private isChosen = false;

    onSelect() {
      this.isChosen = true;
      log.push(`on${this.index}`);
    }

    onUnselect() {
      // A call for a cell that isn't chosen leaves no entry, so each off in the log follows an on
      // of the same cell.
      if (this.isChosen) log.push(`off${this.index}`);
      this.isChosen = false;
    }
  }
  const cell = node('cell', { size: [100, 40] }, comp(ChoiceCell));
  const root = show(
    node(
      'list',
      { size: [100, 400] },
      comp(ScrollListMultiSelect, { maxSelect }),
      comp(Layout, { type: 'vertical' }),
      cell,
    ),
  );
  // The prefab doesn't list a ScrollListView, so this lookup counts on ScrollListMultiSelect to
  // supply it.
  const list = root.getComponent(ScrollListView)!;
  list.items = Array.from({ length: 10 }, () => ({}));
  clock.advance(0.1);
  for (const index of clicks) tap(list.getCellNode(index)!);
  expect([root.getComponent(ScrollListMultiSelect)!.getSelectedIndices(), log.join(' ')]).toEqual([chosen, told]);
});

// The expected values are the cell's selected, the box's isChecked and the log. Rows one and three
// start checked, so the tap clears them and canSelect has no say; row two would select, is
// refused, and the box must end unchecked again.
test.each<[string, ToggleListData, unknown]>([
  ['flips what its data says', { showToggle: true, selected: true }, [false, false, 'selected 4 false']],
  ['asks before it selects', { showToggle: true, canSelect: () => false }, [false, false, 'refused']],
  [
    'never asks before it clears',
    { showToggle: true, selected: true, canSelect: () => false },
    [false, false, 'selected 4 false'],
  ],
])('a check box in a list %s', (_, data, expected) => {
  const log: string[] = [];
  const box = node('box', { size: [40, 40] }, comp(Toggle));
  const fields = { toggle: ref('box', Toggle), item: ref('face'), itemComponentName: 'BaseItem' };
  const root = show(node('cell', comp(ToggleListItem, fields), box, node('face', comp(BaseItem))));
  const cell = root.getComponent(ToggleListItem)!;
  cell.node.on(ListViewEnum.ItemSelected, (index, selected) => log.push(`selected ${index} ${selected}`));
  cell.index = 4;
  cell.data = { ...data, onRefused: () => log.push('refused') };
  const toggle = cell.toggle!;
  // Data checks the box directly: row three starts checked although its canSelect answers false.
  expect([toggle.isChecked, toggle.node.active]).toEqual([Boolean(data.selected), true]);
  expect(cell.data).toMatchObject(data);
  tap(toggle.node);
  expect([cell.selected, toggle.isChecked, log.join()]).toEqual(expected);
  // Without showToggle the box is hidden and the cell can't be selected, so setting selected to
  // true has no effect.
  cell.data = { selected: false };
  cell.selected = true;
  expect([cell.selected, toggle.node.active]).toEqual([false, false]);
});

test('a carousel moves to the cell that is tapped, and comes back to it', () => {
  const item = node('item', { size: [100, 100] }, comp(BaseItem<object>, { touchable: true }));
  const root = show(
    node(
      'carousel',
      { size: [500, 100] },
      comp(ScrollView, { vertical: false }),
      comp(LayoutListView),
      comp(SnapCarousel, { list: ref('carousel', LayoutListView), scrollView: ref('carousel', ScrollView) }),
      node('content', { size: [0, 100] }, comp(Layout, { type: 'horizontal', resizeMode: 'container' }), item),
    ),
  );
  const carousel = root.getComponent(SnapCarousel)!;
  const chosen: number[] = [];
  carousel.setOnSelect(index => chosen.push(index));
  const items = Array.from({ length: 20 }, (): { chosen?: boolean } => ({}));
  carousel.setData(items);
  carousel.goToIndex(2);
  clock.advance(0.1);
  // The offset runs negative as the list scrolls right, hence the minus. findIndex stops at the
  // first marked item, so a mark left on 2 after the move to 5 would show up as 2.
  const state = () => [
    carousel.currentIndex,
    Math.round(-carousel.scrollView.offset().x),
    items.findIndex(is => is.chosen),
  ];
  expect(state()).toEqual([2, 200, 2]);
  // The enlarged cell is child 4 of the content while element 2 is current, so a child's position
  // there is not its element's index.
  const scales = carousel.list.content!.node.children.slice(2, 7).map(child => child.scale);
  expect(scales).toEqual([0.8, 0.8, 1.25, 0.8, 0.8]);
  tap(carousel.list.childAt(5)!);
  clock.advance(1);
  expect(state()).toEqual([5, 500, 5]);
  // Cells rest at multiples of 100, and 450 lies half way between 4 and 5. The list must settle at
  // 500 again, and passing 430, which is nearer to 4, must not choose 4.
  carousel.scrollView.scrollTo(430, 0);
  carousel.scrollView.scrollTo(450, 0, 0.1);
  clock.advance(1);
  expect(state()).toEqual([5, 500, 5]);
  // Neither setData nor the return to the cell that is already current calls the listener.
  expect(chosen).toEqual([2, 5]);
});
