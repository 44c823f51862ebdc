import { port } from '../../../engine/port';
import type { ViewId } from '../../view/ViewRegistry';
import type { TabRecord } from '../../widgets/TabItem';

/** One tab. Its view opens with the whole record, which may therefore hold more. */
export interface TabConfig {
  /** One of the kinds that `tabPort` knows. What follows replaces the kind's own. */
  tabType?: number;
  tabbarData?: TabRecord;
  tabTxt?: string;
  viewClass?: ViewId;
}

/** What tabs need of the features: the rankings fill it. */
export const tabPort = port({
  /** The tabs of a board, by its key. */
  board: (_key: string): readonly TabConfig[] | undefined => undefined,
  /** How tabs of a kind look, and the view that they show. */
  kind: (_tabType: number): { tab: TabRecord; view: ViewId } | undefined => undefined,
});
