import { type Column, num, text, unread } from '../src/core/tables/columns';
import { type DataTable, defineTable } from '../src/core/tables/defineTable';
import type { BenchRow } from './BenchRow';

const TABLES = 300;
const ROWS = 1000;

/** One long text with all tables in it, as the login unpacks it. */
function receivedText(): { all: string; length: number } {
  const lines = ['id\tname\treward\tquality\tkind\t\ticon\trowEnd', '', '', ''];
  for (let i = 0; i < ROWS; i++) lines.push(`${3 * i}\t名字${i}\t"[[1,${i},20]]"\t0\t${i % 7}\t0\ticon/item_${i}\t0`);
  const table = lines.join('\r\n');
  // a repeated text is put together when it is first read, which would count as ours
  return { all: JSON.parse(JSON.stringify(table.repeat(TABLES))), length: table.length };
}

function timeEach<T>(items: readonly T[], run: (item: T, index: number) => unknown): number {
  const start = performance.now();
  for (let i = 0; i < items.length; i++) run(items[i]!, i);
  return performance.now() - start;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

export default async function bench(): Promise<BenchRow[]> {
  const { all, length } = receivedText();
  let rowsRead = 0;
  const name: Column<string> = {
    width: 1,
    read(cells, at) {
      rowsRead++;
      return text.read(cells, at);
    },
  };
  const columns = { id: num, name, reward: text, quality: num, kind: num, _: unread(), icon: text };
  const tables: DataTable[] = [];
  for (let i = 0; i < TABLES; i++) tables.push(defineTable(`Bench${i}`, columns));

  const received: number[] = [];
  const first: number[] = [];
  const whole: number[] = [];
  let early = 0;
  for (let run = 0; run < 5; run++) {
    rowsRead = 0;
    received.push(timeEach(tables, (table, i) => table.parse(all.slice(i * length, (i + 1) * length))));
    early += rowsRead;
    first.push(timeEach(tables, table => table.get(1500)));
    early += rowsRead - TABLES;
    whole.push(timeEach(tables, table => table.store));
  }
  const [got, one, every] = [median(received), median(first), median(whole)];
  const name300 = `${TABLES} tables of ${ROWS.toLocaleString('en')} rows`;
  return [
    {
      name: `${name300} received`,
      value: got,
      unit: 'ms',
      peer: every,
      limit: 'at most 50 ms and no row read; peer: all rows read',
      ok: got <= 50 && early === 0,
    },
    {
      name: `${name300}, one row of each`,
      value: one,
      unit: 'ms',
      peer: every,
      limit: 'at most half of reading all rows',
      ok: one <= every / 2,
    },
  ];
}
