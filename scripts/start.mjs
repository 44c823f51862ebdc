// The game to play: the world and the client on one address of this machine.
import { startServer } from './server.mjs';

const { url } = await startServer({ port: Number(process.env.PORT) || 0 });
console.log(`\n  Vashmere is running at ${url}\n  Stop it with Ctrl+C.\n`);
