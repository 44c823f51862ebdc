/*
 * Drives an edit box through simulated taps and typing, and checks which events it sends and what
 * its label shows. Each test opens a fresh form under the engine's root, so log and text start
 * empty.
 */
import { expect, test } from 'vitest';
import { Prefab } from '../assets/Prefab';
import { engine } from '../Engine';
import { tap, typeText } from '../headless/touch';
import { instantiate } from '../instantiate';
import { comp, node, ref } from '../prefab';
import { EditBox } from './EditBox';
import { Label } from './Label';

const prefab = new Prefab(
  node(
    'form',
    node(
      'name',
      { size: [200, 40] },
      comp(EditBox, { label: ref('text', Label), placeholder: '请输入名字', maxLength: 4 }),
      node('text', comp(Label)),
    ),
    node('ok', { size: [80, 40], at: [0, -100] }),
  ),
);

/**
 * The log joins each event's type to the text the box held at that moment, so an event sent before
 * the text was stored would show.
 */
function open() {
  const form = instantiate(prefab);
  engine.root.addChild(form);
  const box = form.getComponentsInChildren(EditBox)[0]!;
  const log: string[] = [];
  for (const type of ['editing-began', 'text-changed', 'editing-return', 'editing-ended']) {
    box.node.on(type, (from: EditBox) => log.push(`${type} ${from.string}`));
  }
  return { box, log, ok: form.getChild('ok')!, shown: () => box.label!.string };
}

test('typing is told, setting is not', () => {
  const { box, log, ok, shown } = open();
  expect(shown()).toBe('请输入名字');
  box.string = '小';
  tap(box.node);
  typeText('明😀Ab');
  // The limit of 4 counts characters: the emoji is one, though it takes two UTF-16 units. The "b"
  // is cut off, and as the text stays the same no fourth "text-changed" follows.
  expect(shown()).toBe('小明😀A');
  typeText('\n');
  expect(log).toEqual([
    'editing-began 小',
    'text-changed 小明',
    'text-changed 小明😀',
    'text-changed 小明😀A',
    'editing-return 小明😀A',
    'editing-ended 小明😀A',
  ]);
  tap(box.node);
  tap(ok);
  expect(log.slice(6)).toEqual(['editing-began 小明😀A', 'editing-ended 小明😀A']);
  box.password = true;
  expect(shown()).toBe('●●●●');
});

test('a listener may correct what is typed', () => {
  const { box } = open();
  box.node.on('text-changed', () => {
    // Setting the text sends no event, so this listener does not call itself again.
    box.string = box.string.replace(/\D/g, '');
  });
  tap(box.node);
  typeText('1a2b');
  expect(box.string).toBe('12');
});

test('text entry closes with its box, and a locked one does not open', () => {
  const { box, log } = open();
  tap(box.node);
  box.node.active = false;
  expect(log).toEqual(['editing-began ', 'editing-ended ']);
  box.node.active = true;
  box.editable = false;
  tap(box.node);
  expect(() => typeText('a')).toThrow('No edit box is open');
});
