import { jewel } from './icons';
import { gold } from './palette';
import { group, type Picture, path, radial, round } from './svg';

/** How many jewels lie on each other, from the lowest row up. */
const heaps = [[1], [2, 1], [3, 2], [4, 3, 1], [5, 4, 2], [6, 5, 4, 2]] as const;
const SIZE = 56;

/** What money buys: from a single jewel to as many as one can carry. */
export function jewelHeap(size: number): Picture {
  const rows = heaps[Math.min(Math.max(size, 1), heaps.length) - 1]!;
  const [width, height] = [240, 160];
  const scale = rows.length < 2 ? 1.5 : 1.14 - rows.length * 0.05;
  const step = SIZE * scale * 0.64;
  const ground = height - 10 - SIZE * scale;
  const { body } = jewel('cyan');
  const jewels = rows.flatMap((count, row) =>
    Array.from({ length: count }, (_, i) => {
      const x = width / 2 + (i - (count - 1) / 2) * step - (SIZE * scale) / 2;
      const turn = ((i * 47 + row * 31) % 5) * 9 - 18;
      const place = `translate(${round(x)} ${round(ground - row * step * 0.72)}) scale(${scale})`;
      return { row, art: group(`${place} rotate(${turn} 28 28)`, body) };
    }),
  );
  const glint = (x: number, y: number, r: number) =>
    path(
      `M${x} ${y - r}L${x + r / 5} ${y - r / 5}L${x + r} ${y}L${x + r / 5} ${y + r / 5}L${x} ${y + r}L${x - r / 5} ${y + r / 5}L${x - r} ${y}L${x - r / 5} ${y - r / 5}Z`,
      'fill="#fff"',
    );
  return {
    width,
    height,
    body: [
      `<defs>${radial('glow', '#fff8d8/0.95', `${gold.bright}/0.5@0.45`, `${gold.bright}/0`)}</defs>`,
      '<ellipse cx="120" cy="84" rx="118" ry="76" fill="url(#glow)"/>',
      ...jewels.sort((a, b) => b.row - a.row).map(({ art }) => art),
      glint(88, 58, 11),
      glint(156, 88, 8),
    ].join(''),
  };
}
