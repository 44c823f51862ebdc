import { ResPath } from '../core/res/ResPath';
import type { SpiritRow } from './fishingTables';

export const spiritModelPath = ({ model }: SpiritRow): string => ResPath.modelPath(`${model}/${model}`);
