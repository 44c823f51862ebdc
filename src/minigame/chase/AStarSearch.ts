import { BinaryHeap } from './BinaryHeap';
import type { Graph, GridNode } from './Graph';

export class AStarSearch {
  /** From the first step to the goal; empty when there is no way. */
  static search(graph: Graph, start: GridNode, goal: GridNode): GridNode[] {
    graph.cleanDirty();
    const open = new BinaryHeap<GridNode>(node => node.f);
    start.h = AStarSearch.manhattan(start, goal);
    graph.markDirty(start);
    open.push(start);
    while (open.size) {
      const current = open.pop()!;
      if (current === goal) return wayTo(goal);
      current.closed = true;
      for (const neighbor of graph.neighbors(current)) {
        if (neighbor.closed || neighbor.isWall()) continue;
        const g = current.g + neighbor.getCost(current);
        const wasVisited = neighbor.visited;
        if (wasVisited && g >= neighbor.g) continue;
        neighbor.visited = true;
        neighbor.parent = current;
        neighbor.h = AStarSearch.manhattan(neighbor, goal);
        neighbor.g = g;
        neighbor.f = g + neighbor.h;
        graph.markDirty(neighbor);
        if (wasVisited) open.rescoreElement(neighbor);
        else open.push(neighbor);
      }
    }
    return [];
  }

  static manhattan(a: GridNode, b: GridNode): number {
    return Math.abs(b.x - a.x) + Math.abs(b.y - a.y);
  }
}

function wayTo(goal: GridNode): GridNode[] {
  const way: GridNode[] = [];
  for (let node = goal; node.parent; node = node.parent) way.push(node);
  return way.reverse();
}
