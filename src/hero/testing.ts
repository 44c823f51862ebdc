import { tableNames, tableText } from '../../world/tables/packTables';
import { tableByName } from '../core/tables/defineTable';
import type { Sent } from '../net/message/message';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Hero } from '../net/records/Hero';

/** The world's tables, without a login. */
export function fillTables(): void {
  for (const name of tableNames()) tableByName(name)?.parse(tableText(name));
}

/** 凌霄 at level 1, or whoever the fields say. */
export const heroRecord = (uuid: string, fields: Sent<typeof Hero> = {}): Hero =>
  ProtoCodec.create(Hero, { uuid, code: 41000401, level: 1, ...fields });
