import { RandomUtil } from '../../core/math/RandomUtil';

const FULL = 3;

/**
 * How many notes come close behind each other, wave after wave: the first `groupCount` waves share `noteCount` notes, one
 * to three each. As many waves as are missing to `noteCount` follow, with one note each.
 */
export function wavesOf(noteCount: number, groupCount: number): number[] {
  const waves = Array.from({ length: noteCount }, () => 1);
  const groups = waves.slice(0, groupCount).map((_, i) => i);
  for (let left = noteCount - groupCount; left > 0; left--) {
    const group = RandomUtil.pick(groups.filter(i => waves[i]! < FULL));
    if (group === null) break;
    waves[group]!++;
  }
  return waves;
}
