import { expect, test, vi } from 'vitest';
import { TimerMgr } from '../../core/time/TimerMgr';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { DataSceneDriver, sceneData } from './DataSceneDriver';

test('a scene that stands alone gets its time, its files and then its data', () => {
  const load = vi.spyOn(sceneData, 'load');
  files.add({ 'data/skills.bin': new Uint8Array([1]) });
  const node = new Node('scene');
  const driver = node.addComponent(DataSceneDriver);
  driver.preloadPaths = ['res/data/skills'];
  engine.root.addChild(node);
  clock.advance(0.5);
  expect(load.mock.calls).toEqual([['res/data/data']]);
  const before = TimerMgr.Ins.now;
  clock.advance(1);
  expect(TimerMgr.Ins.now - before).toBeCloseTo(1);
});
