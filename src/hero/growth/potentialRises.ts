import type { RiseRow } from '../../ui/common/attr/UpArrowLabel';
import { potentialRow } from './heroRules';
import { riseOf, striped } from './riseRows';

/** What the step from that level of its potential to the next changes: the caps of the training, and what it gives. */
export function potentialRises(code: number, level: number): RiseRow[] {
  const [before, next] = [level, level + 1].map(at => potentialRow(code, at));
  const rises = (key: 'potentialAttrs' | 'bonusAttrs', unit: number, caption?: string) =>
    (next?.[key] ?? []).map(([id, value], i) =>
      riseOf(id, (before?.[key]?.[i]?.[1] ?? 0) / unit, value / unit, caption),
    );
  return striped([
    { name: '品阶：', leftAttr: level, rightAttr: level + 1 },
    ...rises('potentialAttrs', 1, '上限：'),
    ...rises('bonusAttrs', 100),
  ]);
}
