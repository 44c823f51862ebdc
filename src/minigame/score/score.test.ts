import { expect, test } from 'vitest';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { EntityType } from '../../data/EntityType';
import { Prefab } from '../../engine/assets/Prefab';
import { Label } from '../../engine/components/Label';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { ActScoreResultView, type ScoreResult } from './ActScoreResultView';
import { FloatNumTip } from './FloatNumTip';
import { floatNumber } from './scorePrefabs';

test('a result stands above its rewards; without any it stands alone, and a tap closes it', () => {
  enterGame();
  const show = (result: ScoreResult) => {
    const view = openView(ActScoreResultView, result);
    return { view, text: view.c('title', Label).string, panel: view.g('panel'), header: view.g('header') };
  };
  const rewardRecord = ProtoCodec.create(SReward, { items: [{ kind: EntityType.Item, code: 30000001, num: 5 }] });
  const { view, text, panel, header } = show({ num: 12, unit: '关', rewardRecord });
  expect([text, panel.active, panel.scaleY]).toEqual(['恭喜达到12关', true, 1]);
  expect(header.y).toBe(panel.height / 2 + 160);
  expect(show({ num: 30 }).text).toBe('恭喜达到30分');
  expect([panel.active, header.y]).toEqual([false, 120]);
  tap(view.g('closeArea'));
  clock.advance(1);
  expect(UIMgr.Ins.isOpen(ActScoreResultView)).toBe(false);
});

test('who still taps as in the game doesn’t close its result before it can be read', () => {
  enterGame();
  const result = UIMgr.Ins.open(ActScoreResultView, ViewLayerType.Window, { num: 30 })!;
  const isOpen = [0.3, 0.6].map(seconds => {
    clock.advance(seconds);
    tap(result.g('closeArea'));
    return result.isOpen;
  });
  expect(isOpen).toEqual([true, false]);
});

test('a number rises over its place, larger for a great success, and gives its node back', () => {
  const node = instantiate(new Prefab(floatNumber('tip')));
  const float = (...args: Parameters<FloatNumTip['setNum']>) => {
    const tip = PoolMgr.Ins.impl(FloatNumTip);
    tip.init(node);
    tip.setNum(...args);
    const [picture, number] = node.children;
    const seen = [number!.getComponent(Label)!.string, picture!.active, node.scaleX, node.y];
    clock.advance(0.6);
    return [...seen, node.parent];
  };
  expect(float(4, 80, engine.root, { posy: 0 })).toEqual(['80', true, 1.5, 280, undefined]);
  expect(float(1, 20, engine.root, { posy: 50 })).toEqual(['20', false, 1, 50, undefined]);
});
