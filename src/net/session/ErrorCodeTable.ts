import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

export const ErrorCodeTable = defineTable('ErrorCodeTable', {
  /** The `err` of an answer. */
  errorCode: num,
  errorName: text,
  errorText: text,
  /** Above 0: the player is told. */
  showFlag: num,
});
