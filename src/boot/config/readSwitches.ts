import { Logger } from '../../core/log/Logger';
import { unscramble } from './scramble';

/** "OpenGM:1", "ActWhitelist:[1,2]". Where the list breaks off, the switches before it stand. */
export function readSwitches(scrambled: string | undefined, switches: Record<string, unknown>): void {
  if (!scrambled) return;
  try {
    for (const entry of JSON.parse(unscramble(scrambled)) as string[]) {
      const [, name, value] = /^([^:]*):(.*)$/s.exec(entry) ?? [];
      if (name !== undefined) switches[name] = read(value!);
    }
  } catch (error) {
    Logger.error('The switches can’t be read', error);
  }
}

/** JSON, or the number that it begins with, or the text. */
function read(text: string): unknown {
  if (/^[[{]/.test(text)) return JSON.parse(text);
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? text : number;
}
