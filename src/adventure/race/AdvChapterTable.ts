import { num, text, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

export const AdvChapterTable = defineTable('AdvChapterTable', {
  id: num,
  name: text,
  res: unread(),
  /** A picture that ends the chapter. Without one, its last battle is reported at once. */
  img: text,
});
