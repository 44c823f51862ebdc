/*
 * Plays touches on toggles, a toggle group and a slider built from prefabs, and checks both their
 * state and who hears of it. The panel at the root of the toggle prefabs records each call of a
 * bound handler, so a missing or surplus call shows in its list. Nodes enter the engine's root
 * before they are touched, since these components listen only while enabled.
 */
import { expect, test } from 'vitest';
import { Prefab } from '../assets/Prefab';
import { Component } from '../Component';
import { engine } from '../Engine';
import { drag, press, tap } from '../headless/touch';
import { BoundHandler } from '../input/BoundHandler';
import { instantiate } from '../instantiate';
import { comp, node, record, ref } from '../prefab';
import { registerClass } from '../registry';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { Toggle } from './Toggle';
import { ToggleGroup } from './ToggleGroup';

class Panel extends Component {
  calls: unknown[] = [];
  onChoice(toggle: Toggle, text: string) {
    this.calls.push([toggle.node.name, toggle.isChecked, text]);
  }
}
// Handlers look the component up by this registered name, not by the name of the class.
registerClass('TogglePanel', Panel);

const choice = (name: string, x: number, isChecked = false) =>
  node(
    name,
    { size: [50, 50], at: [x, 0] },
    comp(Toggle, {
      isChecked,
      checkMark: ref(`${name}/mark`),
      handlers: [
        record(BoundHandler, { target: ref('panel'), component: 'TogglePanel', handler: 'onChoice', text: name }),
      ],
    }),
    node('mark'),
  );

test('a tap flips a toggle and tells its node and the bound handlers; code tells nobody', () => {
  const root = instantiate(new Prefab(node('panel', comp(Panel), choice('sound', 0, true))));
  // A copy calls the copy's panel.
  const copy = instantiate(root);
  engine.root.addChild(copy);
  const toggle = copy.getComponentsInChildren(Toggle)[0]!;
  const { calls } = copy.getComponent(Panel)!;
  // The node's listeners run before the bound handlers. This one checks the toggle again, so the
  // handler already reads true, and that change by code adds no call.
  toggle.node.on('toggle', (from: Toggle) => {
    calls.push(from.isChecked);
    from.isChecked = true;
  });
  expect(toggle.checkMark!.active).toBe(true);
  tap(toggle.node);
  expect(calls).toEqual([false, ['sound', true, 'sound']]);
  toggle.isChecked = false;
  expect(toggle.checkMark!.active).toBe(false);
  expect(calls.length).toBe(2);
  expect(root.getComponent(Panel)!.calls).toEqual([]);
});

test('of a group exactly one is checked, whoever checks', () => {
  const panel = instantiate(
    new Prefab(node('panel', comp(Panel), comp(ToggleGroup), choice('a', -100), choice('b', 0), choice('c', 100))),
  );
  engine.root.addChild(panel);
  const toggles = panel.getComponentsInChildren(Toggle);
  const [a, b, c] = toggles as [Toggle, Toggle, Toggle];
  const checked = () => toggles.filter(toggle => toggle.isChecked).map(toggle => toggle.node.name);
  // None was checked in the prefab; the group picked its first toggle when they were enabled.
  expect(checked()).toEqual(['a']);
  c.isChecked = true;
  expect(checked()).toEqual(['c']);
  c.isChecked = false;
  tap(c.node);
  // The group refuses to uncheck its last checked toggle, by code or by tap, and a refused tap
  // calls no handler.
  expect(checked()).toEqual(['c']);
  tap(b.node);
  expect(checked()).toEqual(['b']);
  expect(panel.getComponent(Panel)!.calls).toEqual([['b', true, 'b']]);
  a.isChecked = true;
  expect(checked()).toEqual(['a']);
});

test('a slider follows the finger, a bar its number', () => {
  const panel = instantiate(
    new Prefab(
      node(
        'panel',
        { size: [200, 40] },
        comp(Slider, { bar: ref('bar'), handle: ref('handle'), progress: 0.5 }),
        node('bar'),
        node('handle'),
      ),
    ),
  );
  engine.root.addChild(panel);
  const slider = panel.getComponent(ProgressBar)!;
  const told: number[] = [];
  panel.on('changed', (from: Slider) => told.push(from.progress));
  const look = () => [slider.progress, panel.getChild('bar')!.width, panel.getChild('handle')!.x];
  expect(look()).toEqual([0.5, 100, 0]);
  press({ x: 310, y: 640 });
  // The panel's left edge is at 360 - 100 = 260, so the finger is at (310 - 260) / 200 = 0.25 and
  // the handle at (0.25 - 0.5) × 200 = -50.
  expect(look()).toEqual([0.25, 50, -50]);
  drag({ x: 9999, y: 0 });
  expect(look()).toEqual([1, 200, 100]);
  slider.progress = 0 / 0;
  // NaN counts as 0. Unlike a toggle, a slider also reports a value set by code.
  expect(told).toEqual([0.25, 1, 0]);
  panel.width = 100;
  expect(look()).toEqual([0, 0, -50]);
});
