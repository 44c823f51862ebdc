/*
 * Compares two accounts of one scene: drawn reads what the PixiJS containers show, wanted reads
 * what drawList asks for. The first test changes a tree of nodes at random but repeatably, then
 * steps the engine, syncs the views and expects the same order, bounds and opacity from both. The
 * second makes one sprite throw while it is drawn and expects its neighbours to stay visible and
 * the error to be reported.
 */
import { type Container, NineSliceSprite, Sprite as PixiSprite, TilingSprite } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import { Sprite } from '../components/Sprite';
import { drawList } from '../drawList';
import { engine } from '../Engine';
import { Node } from '../Node';
import { setErrorReporter } from '../report';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // PixiJS asks for it while it loads

const { syncViews, viewOf } = await import('./NodeView');
await import('./painters');

const picture = new SpriteFrame(Texture.fromPixels(new Uint8Array(800), 20, 10));

/** The same numbers each time, from 0 up to `end`. */
function dice(seed: number): (end: number) => number {
  let state = seed;
  return end => {
    // The product stays below 2 to the power of 53, so it is exact. Seed 7 gives 337897 first, and
    // a roll of 3 then yields 1.
    state = (state * 48271) % 2147483647;
    return state % end;
  };
}

/**
 * Adding 0 turns -0 into 0, which toEqual would otherwise tell apart: -0.04 rounds to -0.
 */
const round = (rect: { x: number; y: number; width: number; height: number }) =>
  [rect.x, rect.y, rect.width, rect.height].map(value => Math.round(value * 10) / 10 + 0);

/** The pictures that the display draws, the lowest first: where they lie, and their opacity. */
function drawn(view: Container, opacity = 1): unknown[] {
  // A hidden view hides its children too, so the walk stops here.
  if (!view.visible) return [];
  const own = opacity * view.alpha;
  const isPicture = [PixiSprite, NineSliceSprite, TilingSprite].some(kind => view instanceof kind);
  const entry = isPicture ? [[round(view.getBounds().rectangle), own.toFixed(2)]] : [];
  return [...entry, ...view.children.flatMap(child => drawn(child, own))];
}

/** What the scene wants to have drawn. */
function wanted(): unknown[] {
  return drawList().flatMap(({ component, matrix, opacity }) => {
    const sprite = component as Sprite;
    const rect = sprite.pictureRect;
    // A filled sprite shows only part of its width: 40 at a fillRange of 0.25 leaves 10, and at 0
    // there is no entry.
    if (sprite.type === 'filled') rect.width *= sprite.fillRange;
    return sprite.frame && rect.width && rect.height ? [[round(matrix.boundsOf(rect)), opacity.toFixed(2)]] : [];
  });
}

test('whatever happens to nodes, the display shows what the scene says', () => {
  const roll = dice(7);
  const nodes: Node[] = [];
  const grow = (parent: Node) => {
    const node = new Node(`n${nodes.length}`);
    node.setSize(40, 20);
    if (roll(3)) node.addComponent(Sprite).frame = picture;
    parent.addChild(node);
    nodes.push(node);
  };
  // Climbs from the node to the root, and a node counts as within itself. This keeps a node from
  // being moved into its own subtree.
  const isWithin = (node: Node | undefined, above: Node): boolean =>
    !!node && (node === above || isWithin(node.parent, above));
  const dress = (node: Node, look: Partial<Sprite>) => {
    const sprite = node.getComponent(Sprite);
    if (sprite) Object.assign(sprite, look);
  };
  const deeds: ((node: Node) => void)[] = [
    node => node.setPosition(roll(300), roll(300)),
    node => node.setScale(roll(2) ? 1 : -1, 1 + roll(2)),
    node => (node.angle = 90 * roll(4)),
    node => node.setAnchor(roll(3) / 2, roll(3) / 2),
    node => node.setSize(10 * roll(5), 10 * roll(5)),
    node => (node.opacity = 51 * roll(6)),
    node => (node.active = roll(3) > 0),
    node => (node.zIndex = roll(3)),
    node => ((node.getComponent(Sprite) ?? node.addComponent(Sprite)).frame = picture),
    node => node.removeComponent(Sprite),
    node => dress(node, { frame: roll(3) ? picture : undefined }),
    node => dress(node, { enabled: roll(3) > 0 }),
    node => dress(node, { type: (['simple', 'sliced', 'tiled', 'filled'] as const)[roll(4)] }),
    node => dress(node, { fillRange: roll(5) / 4 }),
    grow,
    node => {
      const parent = nodes[roll(nodes.length)]!;
      if (!isWithin(parent, node)) node.parent = parent;
    },
    node => {
      if (nodes.length < 12) return;
      // The whole subtree leaves the list before destroy, while the parent links can still be
      // followed; otherwise later deeds could pick destroyed nodes.
      for (const gone of nodes.filter(other => isWithin(other, node))) nodes.splice(nodes.indexOf(gone), 1);
      node.destroy();
    },
  ];

  for (let frame = 0; frame < 1000; frame++) {
    if (!nodes.length) grow(engine.root);
    // One to four deeds a frame, fewer if a destroy empties the list; the next frame then grows a
    // new node.
    for (let i = roll(4); i >= 0 && nodes.length; i--) deeds[roll(deeds.length)]!(nodes[roll(nodes.length)]!);
    engine.step();
    syncViews();
    expect(drawn(viewOf(engine.root).container), `frame ${frame}`).toEqual(wanted());
  }
});

test('a picture that cannot be drawn leaves those beside it alone', () => {
  const errors: string[] = [];
  setErrorReporter((error, where) => errors.push(`${where}: ${error}`));
  const row = new Node('row');
  engine.root.addChild(row);
  const add = (name: string) => {
    const node = new Node(name);
    node.setSize(40, 20);
    const sprite = node.addComponent(Sprite);
    sprite.frame = picture;
    row.addChild(node);
    return sprite;
  };
  add('one');
  const broken = add('broken');
  vi.spyOn(broken, 'pictureRect', 'get').mockImplementation(() => {
    throw new Error('torn');
  });
  viewOf(engine.root);
  add('two');
  // Moving the node must not bring its picture back: place shows a lone drawing only while isShown
  // is true, and the failed draw set it to false.
  broken.node.setPosition(7, 0);
  syncViews();
  expect(drawn(viewOf(row).container)).toHaveLength(2);
  expect(errors).toEqual([expect.stringMatching(/broken drawing: Error: torn/)]);
});
