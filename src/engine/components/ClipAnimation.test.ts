import { beforeEach, expect, test } from 'vitest';
import { Component } from '../Component';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { Node } from '../Node';
import { setErrorReporter } from '../report';
import { ClipAnimation } from './ClipAnimation';

const log: unknown[] = [];

class Owner extends Component {
  say(what: string): void {
    log.push(what);
  }
}

let node: Node;
let animation: ClipAnimation;
beforeEach(() => {
  log.length = 0;
  node = new Node('damage');
  node.addChild(new Node('label'));
  node.addComponent(Owner);
  animation = node.addComponent(ClipAnimation);
  animation.clips = [
    {
      name: 'show',
      duration: 0.4,
      tracks: [
        {
          property: 'y',
          keys: [
            { time: 0, value: 0 },
            { time: 0.2, value: 20, easing: 'quadIn' },
            { time: 0.4, value: 60 },
          ],
        },
        {
          path: 'label',
          property: 'active',
          keys: [
            { time: 0, value: true },
            { time: 0.25, value: false },
          ],
        },
      ],
      calls: [
        { time: 0, method: 'say', args: ['begin'] },
        { time: 0.4, method: 'say', args: ['end'] },
      ],
    },
  ];
  node.on('finished', name => log.push(`${name} finished`));
  engine.root.addChild(node);
});

test('a clip moves nodes by its keys, calls the methods on its way and says when it is over', () => {
  animation.play('show');
  clock.advance(0.1);
  expect([node.y, node.getChild('label')!.active]).toEqual([expect.closeTo(10), true]);
  clock.advance(0.2);
  expect([node.y, node.getChild('label')!.active]).toEqual([expect.closeTo(30), false]);
  clock.advance(0.2);
  expect([node.y, log]).toEqual([60, ['begin', 'end', 'show finished']]);
});

test('one that loops calls again and never ends; a stopped one stays where it is', () => {
  animation.clips[0]!.loop = true;
  animation.play();
  clock.advance(0.9);
  animation.stop();
  const { y } = node;
  clock.advance(1);
  expect([node.y, y > 0, log]).toEqual([y, true, ['begin', 'end', 'begin', 'end', 'begin']]);
});

test('a missing clip is reported, and nobody waits for its end in vain', () => {
  setErrorReporter(error => log.push((error as Error).message));
  animation.play('hide');
  engine.step();
  expect(log).toEqual(['There is no clip "hide"', 'hide finished']);
});
