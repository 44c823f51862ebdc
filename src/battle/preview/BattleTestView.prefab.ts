import { EditBox } from '../../engine/components/EditBox';
import { comp, node, ref } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { BattleWorldRunner } from '../view/scene/BattleWorldRunner';
import { BattleTestScene } from './BattleTestScene';
import { captionedBox, trialControls, trialFields, trialLog, trialStage } from './trialPrefabs';

const small = { size: [110, 52], fontSize: 22 } as const;

export default node(
  'BattleTestView',
  { size: [720, 1280] },
  fill(),
  trialStage,
  node(
    'choices',
    { at: [0, 560], size: [720, 160] },
    fill({ top: 0, left: 0, right: 0 }),
    plate('ui/common/panel'),
    captionedBox('codeBox', '灵将', '41000010,41000001,41000109', 400, { at: [-340, 32] }),
    button('codeBtn', '更换', { at: [200, 32], color: 'blue', ...small }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [310, 32] }),
    captionedBox('passID', '关卡', '1', 400, { at: [-340, -32] }),
    button('passBtn', '开战', { at: [200, -32], ...small }),
  ),
  trialControls(),
  trialLog(450),
  node(
    'scene',
    comp(BattleWorldRunner),
    comp(BattleTestScene, {
      ...trialFields,
      codeBox: ref('codeBox', EditBox),
      codeBtn: ref('codeBtn', ScaleButton),
      passID: ref('passID', EditBox),
      passBtn: ref('passBtn', ScaleButton),
      runner: ref('scene', BattleWorldRunner),
    }),
  ),
);
