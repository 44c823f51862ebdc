// Runs every bench of the folder, or the ones that are named, and says whether the promises hold.
import { readdirSync } from 'node:fs';
import { createServer } from 'vite';

const vite = await createServer({ logLevel: 'warn', server: { middlewareMode: true, hmr: false, ws: false } });
const named = process.argv.slice(2).map(name => `${name}.ts`);
const files = named.length ? named : readdirSync('bench').filter(file => /^[a-z]\w*\.ts$/.test(file));
let held = true;
for (const file of files) {
  const { default: bench } = await vite.ssrLoadModule(`/bench/${file}`);
  for (const row of await bench()) {
    const peer = row.peer === undefined ? '' : `   peer ${format(row.peer)} ${row.unit}`;
    console.log(`${row.ok ? 'ok  ' : 'SLOW'} ${row.name}: ${format(row.value)} ${row.unit}${peer}   (${row.limit})`);
    held &&= row.ok;
  }
}
await vite.close();
process.exit(held ? 0 : 1);

function format(value) {
  return value >= 100 ? Math.round(value).toLocaleString('en') : value.toPrecision(3);
}
