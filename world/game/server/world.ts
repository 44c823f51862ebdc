import { port } from '../../../src/engine/port';
import { Shares } from './Shares';

/** Keeps what belongs to no single player, as `Player` does: `world.get(Guilds)`. Each test begins with an empty one. */
export const world = new Shares(port(new Map()));
