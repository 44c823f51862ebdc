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
const FRAMES = 480;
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

/** Milliseconds of JavaScript for each frame of a batch. */
async function measure(step: (frame: number) => void, from: number): Promise<number> {
  const begin = performance.now();
  for (let i = 0; i < BATCH; i++) step(from + i);
  const time = (performance.now() - begin) / BATCH;
  // Lets the graphics process catch up, so that we don't wait for it inside a frame.
  await new Promise(requestAnimationFrame);
  return time;
}

/** Of the best quarter: the other batches had to wait for the machine. */
function typical(times: number[]): number {
  const best = times.sort((a, b) => a - b).slice(0, times.length >> 2);
  return best.reduce((sum, time) => sum + time, 0) / best.length;
}

const [drawOurs, drawBare] = [ours(), bare()];
const times = { ours: [] as number[], bare: [] as number[] };
// In turn, so that both meet the same machine.
for (let frame = 0; frame < FRAMES; frame += BATCH) {
  times.bare.push(await measure(drawBare, frame));
  times.ours.push(await measure(drawOurs, frame));
}
Object.assign(window, { result: { ours: typical(times.ours), bare: typical(times.bare) } });
