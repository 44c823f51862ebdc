import { Vec2 } from '../../engine/math';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { BoardGrid } from '../widgets/BoardGrid';

interface GridProps extends NodeProps {
  columns: number;
  rows: number;
  /** From one cell to the next, across and down. */
  step: readonly [x: number, y: number];
}

/** A field of equal cells, for board games: `boardGrid('board', { columns: 5, rows: 6, step: [130, 111] }, cell)`. */
export const boardGrid = (name: string, { columns, rows, step, ...props }: GridProps, cell: PrefabNode): PrefabNode =>
  node(
    name,
    { size: [columns * step[0], rows * step[1]], ...props },
    comp(BoardGrid, { columns, rows, step: new Vec2(...step), cell: ref(cell.name) }),
    { ...cell, active: false },
  );
