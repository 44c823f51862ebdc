import { ResPath } from '../../../core/res/ResPath';

const colors: Readonly<Record<number, string>> = { 1: 'gold', 2: 'grey', 3: 'orange' };

/** The picture that lies on a row of one of the first three; none for others. */
export const placeRow = (rank: number): string => (colors[rank] ? ResPath.commonPath(`row_${colors[rank]}`) : '');
