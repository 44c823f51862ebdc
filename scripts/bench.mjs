// Runs every bench of the folder, or the ones that are named, and says whether the promises hold.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createServer } from 'vite';

const named = process.argv.slice(2);
const benches = named.length ? named : readdirSync('bench').filter(file => /^[a-z]\w*\.ts$/.test(file));
const held = benches.length > 1 ? benches.map(runApart).every(Boolean) : await run(benches[0]);
process.exit(held ? 0 : 1);

/** In a process of its own: what one bench has made the machine learn would slow the next one down. */
function runApart(bench) {
  return spawnSync(process.execPath, [fileURLToPath(import.meta.url), bench], { stdio: 'inherit' }).status === 0;
}

async function run(bench) {
  const vite = await createServer({ logLevel: 'warn', server: { middlewareMode: true, hmr: false, ws: false } });
  const { default: measure } = await vite.ssrLoadModule(`/bench/${bench.replace(/\.ts$/, '')}.ts`);
  const rows = await measure();
  for (const row of rows) {
    const peer = row.peer === undefined ? '' : `   peer ${format(row.peer)} ${row.unit}`;
    console.log(`${row.ok ? 'ok  ' : 'SLOW'} ${row.name}: ${format(row.value)} ${row.unit}${peer}   (${row.limit})`);
  }
  await vite.close();
  return rows.every(({ ok }) => ok);
}

function format(value) {
  return value >= 100 ? Math.round(value).toLocaleString('en') : value.toPrecision(3);
}
