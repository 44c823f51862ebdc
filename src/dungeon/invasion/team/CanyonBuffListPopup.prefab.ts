import { MUTED } from '../../../ui/prefabs/colors';
import { columnPopup } from '../../../ui/prefabs/frames';
import { text } from '../../../ui/prefabs/texts';
import { talentList } from './talentListPrefab';

export default columnPopup(
  'CanyonBuffListPopup',
  '天赋增益',
  { width: 684, spacing: 20 },
  talentList('talents'),
  text('note', '友情提示 该属性只在本次挑战生效，下次挑战重置', { fontSize: 22, color: MUTED }),
);
