import { Dictionary } from '../../core/collections/Dictionary';
import type { WebParams } from './webPort';

/** Parameters in the order in which they are written; what is not known is sent empty. */
export function webParams(fields: Readonly<Record<string, unknown>>): WebParams {
  const params: WebParams = new Dictionary<string, string>();
  for (const [name, value] of Object.entries(fields)) params.add(name, String(value ?? ''));
  return params;
}
