import { formationTeamBtn } from '../../battle/formation/edit/formationTeamBtnPrefab';
import { node, ref } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { caveStage, caveTab } from './cavePrefabs';

const stages = scrollList('stages', { size: [680, 600] }, { type: 'vertical', spacingY: 8 }, caveStage([680, 140]), {
  itemClassName: 'CaveStageCell',
  emptyTip: ref('emptyTip'),
});
stages.components.push(fill({ top: 510, bottom: 128, centerX: 0 }));

export default node(
  'DemonCaveView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_cavern_demon'),
  node(
    'head',
    { size: [720, 500] },
    fill({ top: 0, centerX: 0 }),
    heroModel('demon', { at: [0, -46], scale: 1.3 }, { code: 41000917 }),
    titleBar('血战魔窟', { at: [0, 194] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 194] }),
    costList('costs', { at: [-250, 110] }),
    sideButton('shop', '商店', 'ui/main/btn_shop', { at: [300, 90] }),
    layoutList('tabs', { at: [0, -150] }, { type: 'horizontal', spacingX: 10 }, caveTab([220, 170]), {
      itemComponentName: 'CaveTabCell',
    }),
  ),
  text('emptyTip', '今日没有开启的魔窟，明日再来', { at: [0, -180], fontSize: 26, color: MUTED }),
  stages,
  node(
    'foot',
    { size: [720, 120] },
    fill({ bottom: 4, centerX: 0 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    node(
      'tries',
      { at: [-40, 0], size: [0, 56] },
      plate('ui/common/shade'),
      row(8),
      text('triesCaption', '  挑战次数', { fontSize: 24 }),
      sprite('ticket', { size: [44, 44] }),
      outlined('times', '', { fontSize: 30 }),
      iconButton('addBtn', 'ui/common/btn_plus', { size: [44, 44] }),
      node('end', { size: [8, 8] }),
    ),
    formationTeamBtn('teamBtn', { at: [238, 0], size: [200, 76] }),
  ),
);
