import { Dictionary } from '../../core/collections/Dictionary';
import type { WebParams } from './webPort';

/** Parameters in the order in which they are written; what is not known is sent empty. */
export function webParams(fields: Readonly<Record<string, unknown>>): WebParams {
  const params: WebParams = new Dictionary<string, string>();
  for (const [name, value] of Object.entries(fields)) params.add(name, String(value ?? ''));
  return params;
}

/**
 * For what players write. A packed query has no way to write "&" inside of a value: who is called "x&gold=9" would add a
 * field to it.
 */
export const packable = (text = ''): string => text.replaceAll('&', '＆');
