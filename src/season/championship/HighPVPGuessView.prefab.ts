import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { column, fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HighPvpBetPanel } from './HighPvpBetPanel';
import { HighPvpMatchCard } from './match/HighPvpMatchCard';
import { CARD, matchCard } from './match/matchCard';

/** What a bet on one of the two brings, whom the others support, and the way to bet. `side` is -1 on the left. */
function odds(panelName: string, name: 'Left' | 'Right', side: -1 | 1): PrefabNode[] {
  const begins = side < 0 ? left : right;
  const part = (part: string) => `${panelName}${part}${name}`;
  const plateName = side < 0 ? 'ui/common/bar_red' : 'ui/common/bar_blue';
  return [
    node(
      part('progress'),
      { at: [164 * side, -143], size: [164, 14], anchor: [side < 0 ? 0 : 1, 0.5] },
      plate(plateName),
    ),
    text(part('Odds'), '', { at: [160 * side, -163], fontSize: 20, color: GOLD, ...begins }),
    text(part('red'), '', { at: [160 * side, -186], fontSize: 20, color: MUTED, ...begins }),
    button(part('Bet'), '下注', { at: [254 * side, -168], size: [150, 56], fontSize: 26 }),
  ];
}

const betPanel = (name: string): PrefabNode =>
  node(
    name,
    { size: [CARD[0], CARD[1] + 66] },
    plate('ui/common/shade'),
    comp(HighPvpBetPanel, {
      card: ref(`${name}Card`, HighPvpMatchCard),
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
    matchCard(`${name}Card`, { at: [0, 33] }),
    ...odds(name, 'Left', -1),
    ...odds(name, 'Right', 1),
    outlined(`${name}Stake`, '', { at: [0, 177], fontSize: 24, color: '#6cffa3' }),
  );

export default node(
  'HighPVPGuessView',
  { size: [720, 886] },
  fill(),
  node(
    'content',
    { size: [700, 0], anchor: [0.5, 1] },
    fill({ top: 8 }),
    column(8),
    node(
      'purse',
      { size: [680, 58] },
      plate('ui/common/shade'),
      text('chipsText', '拥有筹码', { at: [-324, 0], fontSize: 24, ...left }),
      text('haveNum', '', { at: [-220, 0], fontSize: 26, color: GOLD, ...left }),
      text('hint', '竞猜成功可根据倍率获得奖励', { at: [168, 0], fontSize: 20, color: MUTED, ...right }),
      button('hisGuessBtn', '历史竞猜', { at: [256, 0], size: [150, 52], fontSize: 24, color: 'blue' }),
    ),
    betPanel('bet1'),
    betPanel('bet2'),
  ),
  node(
    'empty',
    outlined('emptyTip', '暂无竞猜信息', { at: [0, 24], fontSize: 32 }),
    outlined('emptyHint', '可前往竞猜界面与竞猜玩法各种珍惜道具来兑换', { at: [0, -24], fontSize: 24, color: MUTED }),
  ),
);
