import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { LabelOutline } from '../../engine/components/LabelOutline';
import { comp, type Fields, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { GameLabel } from '../widgets/GameLabel';
import { PALE } from './colors';

export type TextProps = NodeProps & Fields<Label>;

const nodeProps = ['at', 'size', 'anchor', 'scale', 'angle', 'opacity', 'color', 'zIndex', 'active', 'touchThrough'];

/** A label: `text('name', '邮件', { at: [0, 20], fontSize: 28 })`. With a size and no `overflow` it shrinks to fit. */
export function text(name: string, string = '', props: TextProps = {}): PrefabNode {
  const place: Record<string, unknown> = { color: PALE };
  const fields: Record<string, unknown> = {
    string,
    horizontalAlign: 'center',
    overflow: props.size ? 'shrink' : 'none',
  };
  for (const [key, value] of Object.entries(props)) (nodeProps.includes(key) ? place : fields)[key] = value;
  return node(name, place, comp(GameLabel, fields));
}

/** For texts that begin at their place. */
export const left = { anchor: [0, 0.5], horizontalAlign: 'left' } as const;
/** For texts that end there. */
export const right = { anchor: [1, 0.5], horizontalAlign: 'right' } as const;

/** For texts over pictures. */
export const outline = (color = '#2b1a10', width = 2) => comp(LabelOutline, { color: Color.fromHex(color), width });

/** The same label with a dark edge. */
export function outlined(name: string, string = '', props: TextProps = {}): PrefabNode {
  const label = text(name, string, props);
  label.components.push(outline());
  return label;
}
