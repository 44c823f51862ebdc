import { Color } from '../../../engine/Color';
import type { Graphics } from '../../../engine/components/Graphics';
import type { Seat } from './bracketSeats';

const PLAIN = Color.fromHex('#8296bd');
/** Of those who have won, by the round that they have reached. */
const won = ['#ffd24a', '#ff9d4a', '#e58bff', '#6fc6ff'];
const WIDTH = 8;
/** Of the light around them, which fades outwards. */
const glow = [29, 22, 15];
const GLOW_ALPHA = 40;

/** The ways from match to match. Those that a player has gone shine. */
export function drawWays(ways: Graphics, seats: readonly Seat[]): void {
  ways.clear();
  for (const seat of seats) for (const rival of seat.rivals) drawWay(ways, rival, seat, PLAIN, WIDTH / 2);
  for (const seat of seats) {
    const winner = seat.roleId && seat.rivals.find(({ roleId }) => roleId === seat.roleId);
    if (!winner) continue;
    const color = Color.fromHex(won[seat.round]!);
    const light = new Color(color.r, color.g, color.b, GLOW_ALPHA);
    for (const width of glow) drawWay(ways, winner, seat, light, width);
    drawWay(ways, winner, seat, color, WIDTH);
  }
}

function drawWay(ways: Graphics, from: Seat, to: Seat, color: Color, width: number): void {
  ways.strokeColor = color;
  ways.lineWidth = width;
  ways.moveTo(from.x, from.y);
  ways.lineTo(from.x, to.y);
  ways.lineTo(to.x, to.y);
  ways.stroke();
}
