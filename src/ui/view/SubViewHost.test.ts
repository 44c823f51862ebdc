import { expect, test } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { comp, node } from '../../engine/prefab';
import { SubViewHost } from './SubViewHost';
import { openView, startUI } from './testing';
import { View } from './View';
import { ViewEventType } from './ViewEventType';

let log: string[] = [];

class Tab extends View<number> {
  override onOpen(args: number): void {
    log.push(`${this.name} ${args}`);
  }
  protected override onShow(): void {
    log.push(`${this.name} shows ${this.args}`);
  }
  protected override onHide(): void {
    log.push(`${this.name} hides`);
  }
}
@RegisterClass('TabA')
class TabA extends Tab {}
@RegisterClass('TabB')
class TabB extends Tab {}
@RegisterClass('TabsView')
class TabsView extends View {
  readonly host = this.c('host', SubViewHost);
}
registerPrefabs({
  'TabA.prefab.ts': { default: node('tabA') },
  'TabB.prefab.ts': { default: node('tabB') },
  'TabsView.prefab.ts': { default: node('root', node('host', { size: [600, 800] }, comp(SubViewHost))) },
});

test('tabs are built once, shown one at a time, and hide with their window', () => {
  log = [];
  const { host } = openView(TabsView);
  const visible = () => host.node.children.filter(child => child.activeInHierarchy).map(child => child.name);
  const a = host.open(TabA, 1);
  clock.advance(0.1);
  host.open(TabB, 2);
  clock.advance(0.1);
  expect(visible()).toEqual(['tabB']);
  expect(host.open(TabA, 3)).toBe(a);
  host.open(TabA, 4);
  clock.advance(0.1);
  expect([visible(), host.isOpen(TabA)]).toEqual([['tabA'], true]);
  host.open(TabB, 5);
  host.closeView('TabB');
  clock.advance(0.1);
  host.open(TabA, 6);
  clock.advance(0.1);
  startUI().close(TabsView, true);
  clock.advance(0.5);
  expect(log).toEqual([
    ...['TabA 1', 'TabA shows 1', 'TabA hides', 'TabB 2', 'TabB shows 2', 'TabB hides'],
    ...['TabA shows 4', 'TabA 4', 'TabA hides', 'TabA shows 6', 'TabA 6', 'TabA hides'],
  ]);
  expect(a!.isLoaded).toBe(false);
});

test('a tab left before it was loaded does not appear', () => {
  const { host } = openView(TabsView);
  const loaded: string[] = [];
  startUI().on(ViewEventType.Loaded, (_, [name]: [string]) => loaded.push(name), host);
  host.open(TabA, 1);
  host.open(TabB, 2);
  clock.advance(0.1);
  expect([loaded, host.node.children.map(child => child.name)]).toEqual([['TabB'], ['tabB']]);
});
