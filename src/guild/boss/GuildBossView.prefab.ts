import { formationTeamBtn } from '../../battle/formation/edit/formationTeamBtnPrefab';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Mask } from '../../engine/components/Mask';
import { comp, node, ref } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { valueBar } from '../../ui/prefabs/bars';
import { costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, titleBar } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { damageRow } from './bossPrefabs';

/** A `sideButton` under the name that the view knows. */
const side = (name: string, ...rest: [caption: string, icon: string, place: { at: [number, number] }]) => ({
  ...sideButton(name, ...rest),
  name: `${name}_btn`,
});

export default node(
  'guildTranscriptMainView',
  { size: [700, 1200] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  node(
    'arena',
    { at: [0, 310], size: [660, 520] },
    node(
      'sight',
      { size: [660, 520] },
      comp(Mask),
      node('scenery', { at: [0, -150] }, picture('ui/bg/bg_boss_meadow')),
    ),
    outlined('stage_lb', '', { at: [0, 212], fontSize: 24, color: MUTED }),
    outlined('boss_name_lb', '', { at: [0, 178], size: [360, 44], fontSize: 34, color: GOLD }),
    valueBar('blood_pro', { at: [0, 136], size: [420, 30], fill: 'red' }),
    node('shadow', { at: [0, -200], scale: 2.2 }, picture('ui/common/shadow')),
    heroModel('model', { at: [0, -200], scale: 1.7 }),
    node('boss_killed_img', { at: [0, -40], scale: 1.6, active: false }, picture('ui/common/boss_killed')),
    iconButton('help_btn', 'ui/common/btn_help', { at: [-288, 214] }),
    side('reward', '奖励', 'ui/main/btn_gift', { at: [282, 60] }),
    side('boss_list', '关卡', 'ui/main/btn_map', { at: [282, -50] }),
  ),
  titleBar('试炼BOSS', { at: [0, 596] }),
  text('empty_tip', '还没有人挑战', { at: [0, -170], fontSize: 26, color: MUTED, active: false }),
  scrollList('rank_list', { at: [0, -170], size: [624, 400] }, { type: 'vertical', spacingY: 6 }, damageRow(), {
    itemClassName: 'GuildBossRankItem',
    emptyTip: ref('empty_tip'),
  }),
  panel(
    'own',
    { at: [0, -410], size: [648, 64] },
    text('my_rank_lb', '', { at: [-296, 0], size: [280, 36], fontSize: 26, ...left }),
    text('my_damage_lb', '', {
      at: [296, 0],
      size: [290, 36],
      ...right,
      fontSize: 26,
    }),
  ),
  formationTeamBtn('team_btn', { at: [-150, -510], size: [200, 92] }),
  costButton('challenge_btn', '挑战', { at: [130, -510], size: [260, 92] }),
  iconButton('back_btn', 'ui/common/btn_close', { at: [322, 572] }),
);
