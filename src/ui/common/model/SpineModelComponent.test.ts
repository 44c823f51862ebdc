import { beforeEach, expect, test } from 'vitest';
import { engine } from '../../../engine/Engine';
import { clock, files } from '../../../engine/headless/drivers';
import { Node } from '../../../engine/Node';
import { ModelActionName, SpineModelComponent } from './SpineModelComponent';

/** Every animation takes a second. */
const animation = { bones: { root: { translate: [{ x: 0 }, { time: 1, x: 10 }] } } };
const figure = (...bones: object[]) => ({
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root' }, ...bones],
  animations: { daiji: animation, gongji: animation, shouji: animation },
});
const tall = [
  { name: 'hit', parent: 'root', y: 400 },
  { name: 'top', parent: 'root', y: 1000 },
];

beforeEach(() => {
  for (const [name, json] of Object.entries({
    fox: figure(),
    giant: figure(...tall),
    worm: figure({ name: 'hit', parent: 'root' }),
  })) {
    files.add({
      [`model/${name}.json`]: json,
      [`model/1/${name}.atlas`]: `\n${name}.png\nsize: 8, 8\n`,
      [`model/1/${name}.png`]: { width: 8, height: 8 },
    });
  }
});

function makeModel(fields: Partial<SpineModelComponent> = {}): SpineModelComponent {
  const model = new Node('model').addComponent(SpineModelComponent);
  Object.assign(model, { source: 'model/fox' }, fields);
  engine.root.addChild(model.node);
  return model;
}

function shownModel(fields?: Partial<SpineModelComponent>): SpineModelComponent {
  const model = makeModel(fields);
  clock.advance(0.2);
  return model;
}

const playing = (model: SpineModelComponent) => {
  const { name, loop } = model.current()!;
  return [name, loop, model.timeScale];
};

test('what it does once ends with the return to its stand, and then whoever waits is told', () => {
  const model = shownModel();
  const told: unknown[] = [];
  model.playActionOnce(ModelActionName.GJ, () => told.push(playing(model)), true, 2);
  expect([playing(model), told]).toEqual([['gongji', false, 2], []]);
  clock.advance(0.6);
  expect([playing(model), told]).toEqual([['daiji', true, 1], [['daiji', true, 1]]]);
  clock.advance(3);
  expect(told).toHaveLength(1);
});

test('what it does already goes on, only the speed changes', () => {
  const model = shownModel();
  const entry = model.current();
  model.loopAction('daiji', false, 3);
  expect([model.current(), model.timeScale]).toEqual([entry, 3]);
  model.playAction('unknown');
  expect([model.current(), model.action]).toEqual([entry, 'unknown']);
});

test('what was asked for before it was there begins when it comes', () => {
  const model = makeModel();
  const told: string[] = [];
  model.playActionOnce('gongji', () => told.push('end'), true, 0.5);
  clock.advance(0.2);
  expect(playing(model)).toEqual(['gongji', false, 0.5]);
  clock.advance(2);
  expect([playing(model), told]).toEqual([['daiji', true, 0.5], ['end']]);
});

test('whoever waits for an animation by `playOnce` is told, also when the figure has still to come', () => {
  const model = makeModel();
  let isOver = false;
  model.playOnce('gongji', () => {
    isOver = true;
  });
  clock.advance(1);
  expect([model.current()?.name, isOver]).toEqual(['gongji', false]);
  clock.advance(0.3);
  expect(isOver).toBe(true);
});

test.each<[animation: string, shown: string]>([
  ['', 'daiji'],
  ['SK', 'shouji'],
  ['gongji', 'gongji'],
])('a prefab that names "%s" begins with %s', (defaultAnimation, shown) => {
  expect(playing(shownModel({ defaultAnimation, defaultSpeed: 2 }))).toEqual([shown, true, 2]);
});

test.each<[source: string, hit: number, top: number]>([
  ['model/fox', 115, 230],
  ['model/giant', 92, 230],
  ['model/worm', 0, 230],
])('%s says where it is hit and where its head is', (source, hit, top) => {
  const model = shownModel({ source, scale: 0.5, isFlipX: true });
  expect([model.getHitPos().y, model.getTopPos().y]).toEqual([hit, top]);
  expect([model.node.scaleX, model.node.scaleY]).toEqual([-0.5, 0.5]);
});
