import { beforeEach, expect, test } from 'vitest';
import { EntityType } from '../../data/EntityType';
import { Label } from '../../engine/components/Label';
import { clock, files } from '../../engine/headless/drivers';
import { show } from '../../engine/headless/show';
import { comp, node, ref } from '../../engine/prefab';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { FloatingCostTip } from './FloatingCostTip';
import { GameSprite } from './GameSprite';
import { LinePointMarker } from './LinePointMarker';
import { SpinePlayer } from './SpinePlayer';
import { StarBadge } from './StarBadge';

beforeEach(() => {
  files.standIns = true;
});

test('a star pops in with each change, and from the third tier on it has a count', () => {
  const prefab = node(
    'badge',
    comp(StarBadge, { root: ref('star'), starImg: ref('star', GameSprite), starNum: ref('count', Label) }),
    node('star', comp(GameSprite), node('count', comp(Label))),
  );
  const badge = show(prefab, StarBadge);
  const counts = [2, 3].map(tier => {
    badge.data = { iconRes: 'shuzhi/star', tier, star: 5 };
    clock.advance(0.04);
    const isPopping = badge.root.scale > 1 && badge.root.opacity < 255;
    clock.advance(0.2);
    return [isPopping, badge.root.scale, badge.starNum.node.active && badge.starNum.string];
  });
  expect(counts).toEqual([
    [true, 1, false],
    [true, 1, '5'],
  ]);
});

test('a point shows one look at a time; the present one beats', () => {
  const looks = ['unvisited', 'visited', 'cursor', 'current'] as const;
  const prefab = node(
    'point',
    comp(LinePointMarker, {
      unvisited: ref('unvisited'),
      visited: ref('visited'),
      cursor: ref('cursor'),
      current: ref('current'),
      completion: ref('done', SpinePlayer),
    }),
    ...looks.map(name => node(name)),
    node('done', comp(SpinePlayer)),
  );
  const point = show(prefab, LinePointMarker);
  const shown = () => point.node.children.filter(({ active }) => active).map(({ name }) => name);
  expect(shown()).toEqual(['unvisited']);
  point.setCurrent();
  clock.advance(0.5);
  expect([shown(), point.current.scale]).toEqual([['current'], expect.closeTo(1.2, 1)]);
  point.setCompleted();
  expect(shown()).toEqual(['visited', 'done']);
});

test('costs rise one after the other, in nodes that are used again', () => {
  class Coin extends ItemEntity {
    override readonly config = { name: '元宝', icon: 'coin', quality: 3 };
  }
  EntityFactory.register(EntityType.Currency, Coin);
  const tip = node('tip', { active: false }, node('icon', comp(GameSprite)), node('text', comp(Label)));
  const tips = show(node('tips', comp(FloatingCostTip, { template: ref('tip') }), tip), FloatingCostTip);
  const rising = () => tips.node.children.filter(({ active }) => active);
  tips.showCostTip([EntityType.Currency, 1, 30]);
  clock.advance(0.2);
  tips.showCostTip([EntityType.Currency, 1, 5], '万');
  const [first, second] = rising();
  const parts = second!.children.map(({ components: [part] }) =>
    part instanceof Label ? part.string : (part as GameSprite).source,
  );
  expect([Math.round(first!.y), parts]).toEqual([35, ['shuzhi/coin', '-5万']]);
  clock.advance(0.25);
  expect(rising()).toEqual([second]);
  clock.advance(0.25);
  tips.showCostTip([EntityType.Currency, 1, 1]);
  expect([first, second]).toContain(rising()[0]);
});
