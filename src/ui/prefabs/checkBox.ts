import { Toggle } from '../../engine/components/Toggle';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { MUTED } from './colors';
import { row } from './layouts';
import { picture } from './pictures';
import { text } from './texts';

/** A box with its text beside it; a tap on either ticks it: `checkBox('skipToday', '今日不再提示', { at: [0, -80] })`. */
export const checkBox = (
  name: string,
  label: string,
  { color = MUTED, ...props }: NodeProps & { fontSize?: number } = {},
): PrefabNode =>
  node(
    name,
    { size: [0, 48], ...props },
    row(10),
    comp(Toggle, { checkMark: ref(`${name}Mark`) }),
    node('box', { size: [44, 44] }, picture('ui/common/checkbox'), node(`${name}Mark`, picture('ui/common/tick'))),
    text('checkText', label, { fontSize: 24, color }),
  );
