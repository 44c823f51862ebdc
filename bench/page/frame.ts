import { Container, Sprite as PixiSprite, Texture as PixiTexture } from 'pixi.js';
import { SpriteFrame } from '../../src/engine/assets/SpriteFrame';
import { Texture } from '../../src/engine/assets/Texture';
import { PixiDisplay } from '../../src/engine/browser/PixiDisplay';
import '../../src/engine/browser/painters';
import { Sprite } from '../../src/engine/components/Sprite';
import { useDrivers } from '../../src/engine/drivers';
import { engine } from '../../src/engine/Engine';
import { Node } from '../../src/engine/Node';

const NODES = 3000;
const MOVING = 300;
const FRAMES = 320;
const BATCH = 16;

const picture = document.createElement('canvas');
picture.width = picture.height = 16;
picture.getContext('2d')!.fillRect(0, 0, 16, 16);

const display = await PixiDisplay.create(document.querySelector<HTMLElement>('#game')!);
useDrivers({ display });
engine.resize(720, 1280);

const place = (i: number) => [(i * 37) % 720, (i * 91) % 1280] as const;
const moved = (i: number, frame: number) => ((i * 37 + frame * 3) % 720) + 0.5;

/** Our scene: sixty panels of fifty sprites. */
function ours(): (frame: number) => void {
  const texture = new SpriteFrame(Texture.fromImage(picture));
  const nodes: Node[] = [];
  for (let i = 0; i < NODES; i++) {
    if (i % 50 === 0) engine.root.addChild(new Node('panel'));
    const node = new Node();
    node.setPosition(...place(i));
    node.addComponent(Sprite).frame = texture;
    engine.root.children.at(-1)!.addChild(node);
    nodes.push(node);
  }
  return frame => {
    for (let i = 0; i < MOVING; i++) nodes[i * 10]!.x = moved(i, frame);
    engine.step();
  };
}

/** The same picture without us. */
function bare(): (frame: number) => void {
  const stage = new Container();
  const texture = PixiTexture.from(picture);
  const sprites: PixiSprite[] = [];
  for (let i = 0; i < NODES; i++) {
    if (i % 50 === 0) stage.addChild(new Container());
    const sprite = new PixiSprite({ texture, anchor: 0.5 });
    sprite.position.set(...place(i));
    stage.children.at(-1)!.addChild(sprite);
    sprites.push(sprite);
  }
  return frame => {
    for (let i = 0; i < MOVING; i++) sprites[i * 10]!.x = moved(i, frame);
    display.renderer.render(stage);
  };
}

/** Milliseconds of JavaScript a frame, of the best quarter: the others had to wait for the machine. */
async function measure(step: (frame: number) => void): Promise<number> {
  const times: number[] = [];
  for (let frame = 0; frame < FRAMES; frame += BATCH) {
    const begin = performance.now();
    for (let i = 0; i < BATCH; i++) step(frame + i);
    times.push((performance.now() - begin) / BATCH);
    // Lets the graphics process catch up, so that we don't wait for it inside a frame.
    await new Promise(requestAnimationFrame);
  }
  const best = times.sort((a, b) => a - b).slice(0, times.length >> 2);
  return best.reduce((sum, time) => sum + time, 0) / best.length;
}

const [drawOurs, drawBare] = [ours(), bare()];
const result = { ours: Infinity, bare: Infinity };
for (let round = 0; round < 4; round++) {
  result.bare = Math.min(result.bare, await measure(drawBare));
  result.ours = Math.min(result.ours, await measure(drawOurs));
}
Object.assign(window, { result });
