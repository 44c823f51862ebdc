import { EATYE } from '../../../src/data/EATYE';
import { offer } from './activity';

/** While it runs, the recharge window leads to the VIP levels. What they bring stands in the VIP tables. */
offer<object, object>(EATYE.Act94, { config: {}, dataOf: () => ({}) });
