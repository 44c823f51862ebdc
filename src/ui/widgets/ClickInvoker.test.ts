import { beforeEach, expect, test, vi } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { jumpPort } from '../../core/open/JumpMgr';
import { Component } from '../../engine/Component';
import { engine } from '../../engine/Engine';
import { tap } from '../../engine/headless/touch';
import { BoundHandler } from '../../engine/input/BoundHandler';
import { Node } from '../../engine/Node';
import { EmbeddedView } from '../view/EmbeddedView';
import { UIMgr } from '../view/UIMgr';
import { ClickCallType, ClickInvoker, ClickViewAction } from './ClickInvoker';

const calls: unknown[][] = [];
const note = (...call: unknown[]) => {
  calls.push(call);
  return 'given';
};

@RegisterClass('ClickedManager')
class ClickedManager {
  static get Ins() {
    return single(ClickedManager);
  }
  claim = (...args: unknown[]) => note('claim', ...args);
}

@RegisterClass('ClickedPart')
class ClickedPart extends Component {
  give = (...args: unknown[]) => note('give', ...args);
}

@RegisterClass('ClickedView')
class ClickedView extends EmbeddedView {
  sort = note;
}
const bag = new ClickedView();

let node: Node;
beforeEach(() => {
  calls.length = 0;
  node = new Node('button');
  node.setSize(100, 100);
  node.addComponent(ClickedPart);
  engine.root.addChild(node);
  vi.spyOn(jumpPort, 'openView').mockImplementation((view, args) => void note('open', view, args));
  vi.spyOn(jumpPort, 'closeView').mockImplementation(view => void note('close', view));
  vi.spyOn(UIMgr.Ins, 'getView').mockImplementation(view => (view === 'BagView' ? bag : undefined));
});

const give = () =>
  Object.assign(new BoundHandler(), { target: node, component: 'ClickedPart', handler: 'give', text: 'x' });
const { Open, Close } = ClickViewAction;
const { ViewCall, ManagerCall, Func } = ClickCallType;

test.each<[string, () => Partial<ClickInvoker>, () => unknown[][]]>([
  [
    'opens a view with parsed arguments, whatever else is set',
    () => ({ targetClassName: 'ClickedManager', viewAction: Open, type: Func, argTexts: ['{"tab":2}'] }),
    () => [['open', ClickedManager, { tab: 2 }]],
  ],
  [
    'opens a view with what the getter gives',
    () => ({ targetClassName: 'ClickedManager', viewAction: Open, argGetter: give() }),
    () => [['give'], ['open', ClickedManager, 'given']],
  ],
  ['closes a view', () => ({ targetClassName: 'BagView', viewAction: Close }), () => [['close', 'BagView']]],
  [
    'calls an open view',
    () => ({ targetClassName: 'BagView', funcName: 'sort', type: ViewCall, argTexts: ['1', 'up'] }),
    () => [['1', 'up']],
  ],
  [
    'calls a manager',
    () => ({
      targetClassName: 'ClickedManager',
      funcName: 'claim',
      type: ManagerCall,
      argTexts: ['1'],
      parseArgs: true,
    }),
    () => [['claim', 1]],
  ],
  ['calls a part of the prefab', () => ({ type: Func, argGetter: give() }), () => [['give', 'x', node]]],
  ['ignores a closed view', () => ({ targetClassName: 'MailView', funcName: 'sort', type: ViewCall }), () => []],
  [
    'ignores a class without Ins',
    () => ({ targetClassName: 'ClickedPart', funcName: 'give', type: ManagerCall }),
    () => [],
  ],
])('a tap %s', (_, fields, expected) => {
  Object.assign(node.addComponent(ClickInvoker), fields());
  tap(node);
  expect(calls).toEqual(expected());
});
