import { Logger } from '../log/Logger';
import { JsonUtil } from './JsonUtil';

/** Nothing for an empty text, and for a damaged one, which the log then names. */
export function readJson<T>(text: string | undefined, name: string): T | undefined {
  try {
    return JsonUtil.parse<T>(text) ?? undefined;
  } catch (error) {
    Logger.error(`${name} can't be read from`, text, error);
    return undefined;
  }
}

/** The server's JSON has `{}` for an empty list. */
export const listOf = <T>(value: readonly T[] | object | null | undefined): readonly T[] =>
  Array.isArray(value) ? value : [];
