import type { Material } from './assets/Material';
import type { Color } from './Color';
import { Mask } from './components/Mask';
import { RenderComponent } from './components/RenderComponent';
import { engine } from './Engine';
import type { Matrix } from './Matrix';
import type { Node } from './Node';

/** One picture, text or skeleton as it reaches the screen. */
export interface DrawEntry {
  component: RenderComponent;
  /** From the node's space to the world's. */
  matrix: Matrix;
  /** 0 to 1, with all ancestors'. */
  opacity: number;
  color: Color;
  material: Material;
  /** The masks around it, the outermost first. */
  clips: readonly Mask[];
}

/** Everything that is drawn below a node, the lowest first. The display keeps its own views; this is for tests. */
export function drawList(root: Node = engine.root): DrawEntry[] {
  const entries: DrawEntry[] = [];
  const visit = (node: Node, parentMatrix: Matrix | undefined, parentOpacity: number, outerClips: readonly Mask[]) => {
    if (!node.isDrawn || isParked(node)) return;
    const matrix = parentMatrix ? parentMatrix.times(node.localMatrix()) : node.worldMatrix();
    const opacity = (parentOpacity * node.opacity) / 255;
    const shown = node.components.filter(component => component instanceof RenderComponent && component.enabled);
    const mask = shown.find(component => component instanceof Mask);
    const clips = mask ? [...outerClips, mask] : outerClips;
    for (const component of shown as RenderComponent[]) {
      if (component === mask || component.isEmpty) continue;
      entries.push({ component, matrix, opacity, color: node.color, material: component.getMaterial(), clips });
    }
    for (const child of node.children) visit(child, matrix, opacity, clips);
  };
  visit(root, undefined, 1, []);
  return entries;
}

/** Lists keep spare cells there. */
const isParked = (node: Node) => node.x >= Number.MAX_SAFE_INTEGER;
