import { randomUUID } from 'node:crypto';
import { port } from '../src/engine/port';

/** A battle draws its luck from its uuid. Tests count them instead, so that each battle always ends the same way. */
export const luck = port({ battleUuid: (): string => randomUUID() });
