import { ConfigUtil } from '../core/config/ConfigUtil';
import { RandomUtil } from '../core/math/RandomUtil';
import { GuildNameTable } from './guildTables';

/** What a guild tells its members as long as nobody has written anything. */
export const NO_NOTICE = '这个掌门很懒什么啥都不知道.';

const declarations = ['这个人懒等很。', '广纳天下英豪，共赴仙途！'];

/** What a new guild says of itself until somebody writes more. */
export const randomDeclaration = (): string => RandomUtil.pick(declarations)!;

export function randomGuildName(): string {
  const rows = GuildNameTable.store.getValues().toArray();
  const pick = (part: 'firstPart' | 'secondPart') => RandomUtil.pick(rows.map(row => row[part]).filter(Boolean)) ?? '';
  return pick('firstPart') + pick('secondPart');
}

/** Characters of a notice or a declaration. */
export const longestNotice = (): number => ConfigUtil.getConfig('guildTextMaxLen') ?? 0;
