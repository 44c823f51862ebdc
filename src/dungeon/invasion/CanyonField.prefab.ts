import { director, fighters, layers, scenery } from '../../battle/view/scene/scenePrefabs';
import { ShakeComponent } from '../../battle/view/stage/ShakeComponent';
import { Prefab } from '../../engine/assets/Prefab';
import { Label } from '../../engine/components/Label';
import { asset, comp, node, ref } from '../../engine/prefab';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, right } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { CanyonBossHud } from './CanyonBossHud';
import { CanyonDropTracker } from './CanyonDropTracker';

const HUD = 'CanyonField';
/** Higher than any screen. */
const GROUND_HEIGHT = 1740;

const boss = node(
  'boss',
  { size: [690, 130] },
  fill({ top: 110, centerX: 0 }),
  plate('ui/common/shade'),
  comp(CanyonBossHud, {
    hud: ref(HUD),
    hpBar: ref('bossHp', ProgressBarEx),
    hpLabel: ref('bossHpText', Label),
    tipLabel: ref('bossTip', Label),
    turnLabel: ref('turn', Label),
    bossIcon: ref('bossIcon', GameSprite),
    skill1: ref('bossSkill1', SkillTipIcon),
    skill2: ref('bossSkill2', SkillTipIcon),
    skill3: ref('bossSkill3', SkillTipIcon),
    skill4: ref('bossSkill4', SkillTipIcon),
  }),
  node('bossFrame', { at: [-284, 0], size: [108, 108] }, plate('ui/common/panel')),
  sprite('bossIcon', { at: [-284, 0], size: [96, 96] }),
  ...[1, 2, 3, 4].map(i => skillIcon(`bossSkill${i}`, { at: [-270 + 78 * i, 22], scale: 0.62 })),
  outlined('bossTip', '', { at: [330, 36], size: [220, 34], ...right, fontSize: 24, color: GOLD }),
  outlined('turn', '', { at: [330, 2], size: [200, 30], ...right, fontSize: 22 }),
  valueBar('bossHp', { at: [54, -42], size: [552, 28], fill: 'red', hasText: false }),
  outlined('bossHpText', '', { at: [54, -42], fontSize: 20 }),
);

export default node(
  HUD,
  { size: [720, 1280] },
  fill(),
  ...layers({ destinyPrefab: asset(Prefab, 'BattleCompanion') }),
  node('camera', comp(ShakeComponent), ...scenery('ui/bg/bg_abyss_meadow', GROUND_HEIGHT), ...fighters(HUD)),
  director(HUD),
  boss,
  node('drops', comp(CanyonDropTracker, { hud: ref(HUD) })),
  node(
    'controls',
    { size: [720, 60] },
    fill({ bottom: 176, left: 0, right: 0 }),
    button('speedBtn', '加速 ×1', { at: [-290, 0], size: [120, 60], fontSize: 24 }),
    button('skipBtn', '跳过', { at: [-160, 0], size: [120, 60], fontSize: 24 }),
  ),
);
