import { num, text } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** What heroes and their skins look like. */
export const HeroModelTable = defineTable('HeroModelTable', {
  code: num,
  /** As players know the hero. */
  name: text,
  /** The name of an icon. */
  avatar: text,
});
