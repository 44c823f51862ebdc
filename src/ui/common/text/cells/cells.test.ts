import { beforeEach, expect, test, vi } from 'vitest';
import { ResPath } from '../../../../core/res/ResPath';
import { GoodsState } from '../../../../data/GoodsState';
import { Prefab } from '../../../../engine/assets/Prefab';
import { engine } from '../../../../engine/Engine';
import { clock, files } from '../../../../engine/headless/drivers';
import { tap } from '../../../../engine/headless/touch';
import { instantiate } from '../../../../engine/instantiate';
import { Vec2 } from '../../../../engine/math';
import { Node } from '../../../../engine/Node';
import { comp, node, ref } from '../../../../engine/prefab';
import { GameSprite } from '../../../widgets/GameSprite';
import { GreyEffect } from '../../../widgets/GreyEffect';
import { SpinePlayer } from '../../../widgets/SpinePlayer';
import { PolygonHitComponent } from './PolygonHitComponent';
import { type ScoreBoxData, ScoreBoxItem } from './ScoreBoxItem';

const prefab = node(
  'box',
  { size: [80, 80] },
  comp(ScoreBoxItem, {
    itemImg: ref('picture', GameSprite),
    redNode: ref('red'),
    clickNode: ref('box'),
    effectNode: ref('shine'),
    animNode: ref('opening'),
  }),
  node('picture', comp(GameSprite)),
  node('red'),
  node('shine'),
  node('opening', { active: false }, comp(SpinePlayer)),
);

let box: ScoreBoxItem;
const onClick = vi.fn();

beforeEach(() => {
  files.standIns = true;
  onClick.mockClear();
  box = instantiate(new Prefab(prefab)).getComponent(ScoreBoxItem)!;
  engine.root.addChild(box.node);
  clock.advance(0.1);
});

const show = (data: Partial<ScoreBoxData>) => {
  box.data = { num: 100, openImg: 'open', closedImg: 'closed', onClick, ...data };
};

test.each([
  { status: undefined, picture: 'closed', isRed: false, isGrey: true },
  { status: GoodsState.CANGET, picture: 'closed', isRed: true, isGrey: false },
  { status: GoodsState.RECEIVED, picture: 'open', isRed: false, isGrey: false },
])('a box in the state $status', ({ status, picture, isRed, isGrey }) => {
  show({ status, effect: true });
  const { itemImg, redNode, effectNode } = box;
  const greyEffect = effectNode!.getComponent(GreyEffect);
  expect([itemImg!.source, redNode!.active, greyEffect?.enabled ?? false]).toEqual([
    ResPath.iconPath(picture),
    isRed,
    isGrey,
  ]);
  show({ status });
  expect(effectNode!.active).toBe(false);
});

test('the last box opens with a skeleton before it answers; without one it answers at once', () => {
  show({ status: GoodsState.CANGET, effect: true });
  tap(box.node);
  expect(onClick.mock.calls).toEqual([[box.data, box.node.toWorld()]]);

  const player = box.animNode!.getComponent(SpinePlayer)!;
  vi.spyOn(player, 'hasAnimation').mockReturnValue(true);
  const listen = vi.spyOn(player, 'setCompletionListener');
  vi.spyOn(player, 'play').mockImplementation(() => {});
  tap(box.node);
  expect([onClick.mock.calls.length, box.animNode!.active]).toEqual([1, true]);
  listen.mock.lastCall![0]!({} as never);
  expect([onClick.mock.calls.length, box.animNode!.active]).toEqual([2, false]);
});

test('a shaped button is hit inside its shape only', () => {
  const button = new Node('land');
  button.setSize(100, 100);
  button.setAnchor(0, 0);
  const shape = button.addComponent(PolygonHitComponent);
  engine.root.addChild(button);
  const hits = (x: number, y: number) => button.hitTest!(button.toWorld({ x: x + 50, y: y + 50 }));
  expect(hits(0, 0)).toBe(false);
  // An L.
  shape.points = [
    [-50, -50],
    [50, -50],
    [50, 0],
    [0, 0],
    [0, 50],
    [-50, 50],
  ].map(([x, y]) => new Vec2(x, y));
  expect([hits(-25, 25), hits(25, -25), hits(25, 25), hits(-60, 0)]).toEqual([true, true, false, false]);
});
