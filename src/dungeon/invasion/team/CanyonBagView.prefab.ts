import { heroPickCell } from '../../../battle/formation/pick/heroPickCellPrefab';
import { heroesFrame } from '../../../hero/heroesFrame';

export default heroesFrame(
  'CanyonBagView',
  '灵将库',
  { emptyTip: '没有这个职业的灵将', itemClassName: 'HeroPickItem' },
  heroPickCell(),
);
