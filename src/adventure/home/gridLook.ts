import { readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';

type Row = [picture?: string, caption?: string, isPinned?: number, isTimed?: number];

/** How the tables dress a button of the grid, by its `BTN_ID`. Without a picture or a caption it keeps its own. */
export function gridLook(id: number) {
  const key = `mainBtn${id}`;
  const [picture, caption, isPinned = 0, isTimed = 1] = readJson<Row>(ConfigTable.get(key)?.param, key) ?? [];
  return {
    picture,
    caption,
    /** It stays when the grid is folded. */
    isPinned: isPinned !== 0,
    /** Its countdown shows. */
    isTimed: isTimed !== 0,
  };
}
