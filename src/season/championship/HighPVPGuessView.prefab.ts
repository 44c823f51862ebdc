import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { column, fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HighPvpBetPanel } from './HighPvpBetPanel';

/** One of the two who fight. `side` is -1 on the left. */
function contender(panelName: string, name: 'Left' | 'Right', side: -1 | 1): PrefabNode[] {
  const begins = side < 0 ? left : right;
  const part = (part: string) => `${panelName}${part}${name}`;
  return [
    headIcon(part('head'), { at: [268 * side, 92] }, { arrestBlocked: true }),
    text(part('name'), '', { at: [196 * side, 122], size: [160, 36], fontSize: 26, ...begins }),
    text(part('Odds'), '', { at: [196 * side, 84], fontSize: 24, color: GOLD, ...begins }),
    text(part('red'), '', { at: [196 * side, 50], fontSize: 20, color: MUTED, ...begins }),
    node(
      part('progress'),
      { at: [164 * side, 0], size: [164, 22], anchor: [side < 0 ? 0 : 1, 0.5] },
      plate(side < 0 ? 'ui/common/bar_red' : 'ui/common/bar_blue'),
    ),
    button(part('Bet'), '下注', { at: [206 * side, -104], size: [170, 68] }),
  ];
}

const betPanel = (name: string): PrefabNode =>
  panel(
    name,
    { size: [680, 340] },
    comp(HighPvpBetPanel, {
      headLeft: ref(`${name}headLeft`, HeadIconComponent),
      headRight: ref(`${name}headRight`, HeadIconComponent),
      nameLeft: ref(`${name}nameLeft`, GameLabel),
      nameRight: ref(`${name}nameRight`, GameLabel),
      OddsLbLeft: ref(`${name}OddsLeft`, GameLabel),
      OddsLbRight: ref(`${name}OddsRight`, GameLabel),
      redLeft: ref(`${name}redLeft`, GameLabel),
      redRight: ref(`${name}redRight`, GameLabel),
      progressLeft: ref(`${name}progressLeft`),
      progressRight: ref(`${name}progressRight`),
      BetBtnLeft: ref(`${name}BetLeft`, ScaleButton),
      BetBtnRight: ref(`${name}BetRight`, ScaleButton),
      isUseNode: ref(`${name}Stake`, GameLabel),
    }),
    ...contender(name, 'Left', -1),
    ...contender(name, 'Right', 1),
    node(`${name}Versus`, { at: [0, 92], scale: 0.7 }, picture('ui/common/btn_arena')),
    outlined(`${name}Stake`, '', { at: [0, -44], fontSize: 24, color: '#6cffa3' }),
  );

export default node(
  'HighPVPGuessView',
  { size: [720, 886] },
  fill(),
  node(
    'content',
    { size: [700, 0], anchor: [0.5, 1] },
    fill({ top: 8 }),
    column(12),
    node(
      'purse',
      { size: [680, 90] },
      plate('ui/common/shade'),
      text('chipsText', '拥有筹码', { at: [-316, 18], fontSize: 26, ...left }),
      text('haveNum', '', { at: [-200, 18], fontSize: 28, color: GOLD, ...left }),
      text('hint', '竞猜成功可根据倍率获得奖励', { at: [-316, -20], fontSize: 20, color: MUTED, ...left }),
      button('hisGuessBtn', '历史竞猜', { at: [238, 0], size: [170, 64], fontSize: 26, color: 'blue' }),
    ),
    betPanel('bet1'),
    betPanel('bet2'),
  ),
  node(
    'empty',
    outlined('emptyTip', '暂无竞猜信息', { at: [0, 24], fontSize: 32 }),
    outlined('emptyHint', '每晚18:00起可为当晚的两场对阵下注', { at: [0, -24], fontSize: 24, color: MUTED }),
  ),
);
