import { spawn } from 'node:child_process';
import { resolve } from 'node:path';

/** Runs a tool of node_modules; true when it succeeded. */
export function run(tool, args = []) {
  return new Promise(done => {
    const child = spawn(resolve('node_modules/.bin', tool), args, { stdio: 'inherit' });
    child.on('close', code => done(code === 0));
  });
}
