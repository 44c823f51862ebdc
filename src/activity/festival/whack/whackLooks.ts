import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { RatType } from './whack';

type Rats = { readonly [type in RatType]: readonly [skeleton: string, scale: number] };

/** All figures are equally large. */
const rats = (normal: string, queen: string, king: string): Rats => ({
  [RatType.Normal]: [ResPath.spinePath(normal), 0.49],
  [RatType.Queen]: [ResPath.spinePath(queen), 1],
  [RatType.King]: [ResPath.spinePath(king), 1],
});

interface WhackLook {
  scene: string;
  rats: Rats;
}

const standard: WhackLook = { scene: 'bg_meadow_snow', rats: rats('rat_124', 'rat_queen_161', 'rat_king_112') };

/** By activity. */
const looks: { readonly [id: number]: Partial<WhackLook> } = {
  [EATYE.Act362]: standard,
  1362: { scene: 'bg_meadow_spring' },
  2362: { scene: 'bg_meadow_autumn', rats: rats('rat_170', 'rat_queen_169', 'rat_king_160') },
  3362: { rats: rats('penguin_175', 'penguin_queen_158', 'penguin_king_143') },
};

export const whackLookOf = (id: number): WhackLook => ({ ...standard, ...looks[id] });
