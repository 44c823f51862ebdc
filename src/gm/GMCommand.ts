import type { Commands } from './commands/Command';
import { clientCommands } from './commands/clientCommands';
import { grantCommands } from './commands/grantCommands';
import { serverCommands } from './commands/serverCommands';

/**
 * The commands of the console that the game carries out itself, by their words. What the server does by itself has no
 * entry here.
 */
export const GMCommand: Commands = { ...grantCommands, ...serverCommands, ...clientCommands };
