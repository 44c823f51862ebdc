import type { IncomingMessage, ServerResponse } from 'node:http';
import { TABLE_BUNDLE, TablePart } from '../../src/boot/login/tables/TablePart';
import { packTables, tableNames, tableText } from './packTables';

/** The login itself reads no others. */
const loginTables = ['ConfigTable', 'ErrorCodeTable'];
const folder = `/assets/${TABLE_BUNDLE}/`;

/**
 * Serves the data tables that stand beside this file: each part in one piece, `/assets/btab/config.bin`, and for whoever
 * loads them one by one `config.json`, which has their names, and `config/ItemTable.txt`. New rows come with the next login.
 */
export function tableService(request: IncomingMessage, response: ServerResponse): boolean {
  const [path = ''] = request.url!.split('?');
  if (!path.startsWith(folder)) return false;
  const content = fileAt(path.slice(folder.length));
  response.writeHead(content ? 200 : 404, { 'cache-control': 'no-store' }).end(content);
  return true;
}

function fileAt(path: string): string | Uint8Array | undefined {
  const [, part, name, extension] = /^(login|config)(?:\/(\w+))?\.(\w+)$/.exec(path) ?? [];
  const isLogin = part === TablePart.Login;
  const names = tableNames().filter(table => loginTables.includes(table) === isLogin);
  if (name) return extension === 'txt' && names.includes(name) ? tableText(name) : undefined;
  if (extension === 'json') return JSON.stringify(names);
  return extension === 'bin' ? packTables(names) : undefined;
}
