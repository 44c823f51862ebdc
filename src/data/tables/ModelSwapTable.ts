import { text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Models that also lie in `assetFolders.remoteModel`. */
export const ModelSwapTable = defineTable('ModelSwapTable', { src: text });
