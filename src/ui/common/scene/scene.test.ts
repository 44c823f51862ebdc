import { beforeEach, expect, test } from 'vitest';
import { Label } from '../../../engine/components/Label';
import { engine } from '../../../engine/Engine';
import { clock, files } from '../../../engine/headless/drivers';
import { show } from '../../../engine/headless/show';
import { comp, node, ref } from '../../../engine/prefab';
import { GameSprite } from '../../widgets/GameSprite';
import { HookStateType } from '../../widgets/HookStateType';
import type { TowerGame } from '../../widgets/ItemDropEffect';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { CodeIconComponent } from './CodeIconComponent';
import { MineUseItem } from './MineUseItem';
import { OrbitMotion } from './OrbitMotion';
import { TowerLine } from './TowerLine';

beforeEach(() => {
  files.standIns = true;
});

test('it circles around the place where it stood', () => {
  const { node: moon } = show(node('moon', { at: [100, 50] }, comp(OrbitMotion)), OrbitMotion);
  clock.advance(18);
  expect([Math.round(moon.x), Math.round(moon.y)]).toEqual([100, 70]);
});

test('the ground sinks by half a step and sways while the game goes on', () => {
  const values = new Map<HookStateType, unknown>([[HookStateType.lineY, -400]]);
  const line = show(node('line', { active: false }, comp(TowerLine)), TowerLine);
  line.game = {
    getVal: <T>(key: HookStateType, byDefault: T) => (values.get(key) ?? byDefault) as T,
    scrollStep: (convert: (distance: number) => number) => convert(100),
    animate: (_name: string, [[, to]]: [[number, number]], apply: (y: number) => void) => apply(to),
    sway: () => 3,
  } as unknown as TowerGame;
  const places = () => [line.node.x, line.node.y];
  line.node.active = true;
  engine.step();
  expect(places()).toEqual([0, -400]);
  values.set(HookStateType.playing, true);
  engine.step();
  expect(places()).toEqual([3, -450]);
});

test('what is left of something unknown keeps the picture', () => {
  const prefab = node(
    'item',
    comp(MineUseItem, { icon: ref('icon', GameSprite), lb_use: ref('count', Label) }),
    node('icon', comp(GameSprite)),
    node('count', comp(Label)),
  );
  const item = show(prefab, MineUseItem);
  const look = (kind: number, numDesc: string) => {
    item.data = { kind, numDesc };
    return [item.icon.source, item.icon.scale, item.lb_use.string];
  };
  const boss = look(3, '0/1');
  expect(look(2, '3/5')).toEqual([expect.stringContaining('mine'), 0.5, '3/5']);
  expect(look(3, '1/1')).toEqual([boss[0], 1, '1/1']);
  expect(look(4, '9')).toEqual([boss[0], 1, '9']);
});

test('a title has a skeleton, or else a picture', () => {
  const prefab = node(
    'title',
    comp(CodeIconComponent, { spine: ref('spine', SpinePlayer), icon: ref('icon', GameSprite) }),
    node('spine', comp(SpinePlayer)),
    node('icon', { active: false }, comp(GameSprite)),
  );
  const badge = show(prefab, CodeIconComponent);
  badge.setCode(12);
  expect([badge.spine.node.active, badge.icon.node.active]).toEqual([true, false]);
  badge.setRow({ titleIcon: 'title/hero', titleAnim: '', titleSpine: '' });
  expect([badge.spine.node.active, badge.icon.source]).toEqual([false, 'shuzhi/title/hero']);
  badge.setRow({ titleIcon: '', titleAnim: 'idle', titleSpine: 'fairy' });
  expect([badge.icon.node.active, badge.spine.source, badge.spine.action]).toEqual([
    false,
    'res/spine/fairy/fairy',
    'idle',
  ]);
});
