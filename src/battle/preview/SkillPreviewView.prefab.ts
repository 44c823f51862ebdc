import { EditBox } from '../../engine/components/EditBox';
import { Label } from '../../engine/components/Label';
import { comp, node, ref } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SkillPreviewScene } from './SkillPreviewScene';
import { captionedBox, trialControls, trialFields, trialLog, trialStage } from './trialPrefabs';

const small = { size: [110, 52], fontSize: 22 } as const;

export default node(
  'SkillPreviewView',
  { size: [720, 1280] },
  fill(),
  trialStage,
  node(
    'choices',
    { at: [0, 530], size: [720, 220] },
    fill({ top: 0, left: 0, right: 0 }),
    plate('ui/common/panel'),
    captionedBox('playerBox', '灵将', '41000001', 150, { at: [-340, 60] }),
    captionedBox('skinBox', '外观', '', 130, { at: [-110, 60] }),
    button('playerBtn', '更换', { at: [165, 60], color: 'blue', ...small }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [310, 60] }),
    captionedBox('skillID', '技能', '11', 150, { at: [-340, 0] }),
    button('playBtn', '施放', { at: [-55, 0], ...small }),
    captionedBox('enemyBox', '敌人', '3', 70, { at: [30, 0] }),
    button('enemyBtn', '更换', { at: [235, 0], color: 'blue', ...small }),
    captionedBox('effectBox', '效果', '110', 150, { at: [-340, -60] }),
    button('hitBtn', '受击', { at: [-55, -60], ...small }),
    button('loadBtn', '加载', { at: [95, -60], color: 'green', ...small }),
    button('reloadBtn', '重新加载', { at: [235, -60], color: 'green', ...small, size: [140, 52] }),
  ),
  trialControls(outlined('timeLabel', '', { at: [0, 28], size: [680, 32], fontSize: 22 })),
  trialLog(390),
  node(
    'scene',
    comp(SkillPreviewScene, {
      ...trialFields,
      playerBox: ref('playerBox', EditBox),
      skinBox: ref('skinBox', EditBox),
      enemyBox: ref('enemyBox', EditBox),
      skillID: ref('skillID', EditBox),
      effectBox: ref('effectBox', EditBox),
      timeLabel: ref('timeLabel', Label),
      playBtn: ref('playBtn', ScaleButton),
      hitBtn: ref('hitBtn', ScaleButton),
      playerBtn: ref('playerBtn', ScaleButton),
      enemyBtn: ref('enemyBtn', ScaleButton),
      loadBtn: ref('loadBtn', ScaleButton),
      reloadBtn: ref('reloadBtn', ScaleButton),
    }),
  ),
);
