import { ConfigTable } from '../core/tables/ConfigTable';

/** A battle that takes longer is lost. */
export const roundLimit = (): number => Number(ConfigTable.get('battleRoundLimit')?.param) || 15;
