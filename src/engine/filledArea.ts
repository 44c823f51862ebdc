/*
 * Replays a drawing's commands to tell whether a point lies in a filled part. Path commands become
 * lists of corners, one list per outline, and each fill tests the outlines gathered so far.
 * Strokes count for nothing, whatever their width.
 */
import type { DrawCommand } from './components/Graphics';
import type { PointLike } from './math';

const FULL_TURN = 2 * Math.PI;

/** Whether what a drawing fills contains a point. */
export function isFilled(commands: readonly DrawCommand[], point: PointLike): boolean {
  let outlines: PointLike[][] = [];
  let isDrawn = false;
  for (const command of commands) {
    // One outline around the point is enough, so an outline drawn inside another cuts no hole.
    if (command.do === 'fill' && outlines.some(outline => surrounds(outline, point))) return true;
    if (command.do === 'fill' || command.do === 'stroke') {
      isDrawn = true;
      continue;
    }
    // Cleared only when a path goes on after a fill or stroke, so that both can use the same
    // outlines.
    if (isDrawn) outlines = [];
    isDrawn = false;
    const startsNew = command.do === 'moveTo' || command.do === 'rect' || command.do === 'ellipse';
    // Lines and arcs extend the current outline: a `moveTo` to the centre and then an arc make a
    // sector.
    if (startsNew || !outlines.length) outlines.push([]);
    outlines.at(-1)!.push(...cornersOf(command));
  }
  return false;
}

function cornersOf(command: DrawCommand): PointLike[] {
  switch (command.do) {
    case 'moveTo':
    case 'lineTo':
      return [command];
    case 'arc':
      return curve(command.x, command.y, command.radius, command.radius, command.from, command.to);
    case 'ellipse':
      return curve(command.x, command.y, command.radiusX, command.radiusY, 0, FULL_TURN);
    case 'rect': {
      const { x, y, width, height } = command;
      return [
        { x, y },
        { x: x + width, y },
        { x: x + width, y: y + height },
        { x, y: y + height },
      ];
    }
    default:
      return [];
  }
}

/** A corner every 3 degrees is less than a unit off on any circle that fits the screen. */
function curve(x: number, y: number, radiusX: number, radiusY: number, from: number, to: number): PointLike[] {
  // A quarter turn gives 30 steps and 31 corners. With equal angles there are no steps, and
  // `Math.max` below prevents 0 / 0.
  const steps = Math.ceil((Math.abs(to - from) / FULL_TURN) * 120);
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = from + ((to - from) * i) / Math.max(1, steps);
    return { x: x + Math.cos(angle) * radiusX, y: y + Math.sin(angle) * radiusY };
  });
}

/** A line from the point to the right crosses the outline an odd number of times. */
function surrounds(outline: readonly PointLike[], { x, y }: PointLike): boolean {
  let inside = false;
  outline.forEach((a, i) => {
    // For the first corner this is the last one, which closes the outline.
    const b = outline.at(i - 1)!;
    // Level edges fail the first test, so the division is never by zero, and a corner shared by
    // two edges isn't counted twice in passing.
    if (a.y > y !== b.y > y && x < a.x + ((y - a.y) * (b.x - a.x)) / (b.y - a.y)) inside = !inside;
  });
  return inside;
}
