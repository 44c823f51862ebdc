import { expect, test, vi } from 'vitest';
import { BaseComponent } from '../../core/base/BaseComponent';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { Node } from '../../engine/Node';
import { escapeMarkup } from '../../engine/text/markup';
import { GameSprite } from './GameSprite';
import { ImageRichText } from './ImageRichText';

function makeText(string: string, maxWidth = 0): ImageRichText {
  const text = new Node('text').addComponent(ImageRichText);
  Object.assign(text, { string, maxWidth, fontSize: 20 });
  engine.root.addChild(text.node);
  clock.advance(0.1);
  return text;
}

const images = (text: ImageRichText) => text.segments.filter(segment => segment.getComponent(GameSprite));
const frameOf = (node: Node) => node.getComponent(GameSprite)!.frame;

test('a picture without a size takes 83 by 83, and begins a line when it does not fit', () => {
  const text = makeText("一二三四五六七<img src='ui/a' align=top/><img src='ui/a' width=30 height=20/>", 200);
  expect(images(text).map(({ line, width, height, anchorY }) => [line, width, height, anchorY])).toEqual([
    [2, 83, 83, 1],
    [2, 30, 20, 0],
  ]);
});

test('a new text uses the nodes of the old one and lets go of pictures that are gone', () => {
  files.add({ 'a.png': { width: 8, height: 8 }, 'b.png': { width: 8, height: 8 } });
  const text = makeText("<img src='ui/a'/><img src='ui/b'/>");
  const [first, second] = images(text);
  const [a, b] = [frameOf(first!)!, frameOf(second!)!];
  text.string = "还有<img src='ui/a'/>";
  clock.advance(0.1);
  expect([images(text), frameOf(first!), a.refCount, b.refCount]).toEqual([[first], a, 2, 1]);

  text.node.active = false;
  expect(a.refCount).toBe(1);
  text.node.active = true;
  clock.advance(0.1);
  expect(images(text).map(frameOf)).toEqual([a]);
  text.string = "<img src='ui/a'/><img src='ui/b'/>";
  clock.advance(0.1);
  expect(images(text).map(frameOf)).toEqual([a, b]);
  expect(images(text)).toEqual([first, second]);

  text.string = '';
  clock.advance(0.1);
  text.node.destroy();
  clock.advance(0.1);
  expect([a.refCount, b.refCount, second!.isValid]).toEqual([1, 1, false]);
});

test('only our own markup makes pictures and buttons', () => {
  class Chat extends BaseComponent {
    onLink = vi.fn();
  }
  const foreign = "<img src='ui/spy' click='onLink' param='x'/>";
  const text = makeText(`${escapeMarkup(foreign)}<img src='ui/a' click='onLink'/>`);
  const { onLink } = text.node.addComponent(Chat);
  expect(images(text)).toHaveLength(1);
  tap(text.segments[0]!);
  expect(onLink).not.toHaveBeenCalled();
  tap(images(text)[0]!);
  expect(onLink).toHaveBeenCalledWith('', expect.anything());
});
