import { beforeEach, expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { AttrId } from '../../../data/AttrId';
import { EntityType } from '../../../data/EntityType';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ItemEntity } from '../../../net/entity/ItemEntity';
import { standIn } from '../../../net/entity/testing';
import { startUI } from '../../view/testing';
import { FlyTipMgr } from './FlyTipMgr';

class Thing extends ItemEntity {
  override get config() {
    return { icon: 'thing' };
  }
}
standIn(EntityFactory, EntityType.Item, Thing);

const place = { x: 100, y: 200 };
let layer: Node;
beforeEach(() => {
  layer = startUI().getLayerNode(ViewLayerType.PopTip)!;
});

const texts = () =>
  layer.children.filter(({ active }) => active).map(tip => tip.getComponentsInChildren(Label)[0]!.string);
const after = (seconds: number) => {
  clock.advance(seconds);
  return texts();
};

test('lines leave one after the other and rise until they are gone', () => {
  FlyTipMgr.Ins.flyGain(AttrId.Atk, 1250, place, 160, 0.7);
  FlyTipMgr.Ins.flyGain(AttrId.Atk + 500, 250, place, 160, 0.7);
  FlyTipMgr.Ins.flyLoss([EntityType.Item, 7, 5], '', place);
  FlyTipMgr.Ins.flyLoss([EntityType.Item, 7, 3], '万', place);
  expect(texts()).toEqual(['+12攻击']);
  expect(after(0.15)).toEqual(['+12攻击', '+2.5%攻击']);
  expect(after(0.15)).toEqual(['+12攻击', '+2.5%攻击', '-5']);
  clock.advance(0.2);
  expect(layer.children.map(({ scaleX }) => Math.round(scaleX * 10) / 10)).toEqual([0.7, 0.7, 1, expect.any(Number)]);
  const [first] = layer.children;
  clock.advance(0.35);
  expect([Math.round(first!.toWorld().x), first!.toWorld().y > 350, first!.opacity < 128]).toEqual([100, true, true]);
  expect(after(0.1)).toEqual(['+2.5%攻击', '-5', '-3万']);
  expect(after(1)).toEqual([]);
});

test('too little to be read is not shown, and a screen that closes takes its lines along', () => {
  FlyTipMgr.Ins.flyGain(AttrId.Atk, 99, place);
  expect(texts()).toEqual([]);
  for (let i = 0; i < 3; i++) FlyTipMgr.Ins.flyGain(AttrId.Atk, 100, place);
  FlyTipMgr.Ins.clear();
  expect([layer.children.length, after(1)]).toEqual([0, []]);
});
