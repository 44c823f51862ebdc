import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Templates of mails. */
export const MailTable = defineTable('MailTable', {
  key: num,
  title: text,
  /** JSON: the pieces of the text. */
  content: text,
});
