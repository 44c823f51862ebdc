import { node, type PrefabNode } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { MUTED, PALE } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { FishingAutoOption } from '../autoRule';
import { foldedChoice } from './foldedChoicePrefab';

const ROW = [560, 76] as const;
const GAP = 8;
const TOP = 214;

const place = (line: number) => TOP - line * (ROW[1] + GAP);

const rule = (option: FishingAutoOption, words: string, line: number): PrefabNode =>
  node(
    `line${line}`,
    { at: [0, place(line)], size: ROW },
    plate('ui/common/row'),
    checkBox(`rule${option}`, words, { at: [-256, 0], anchor: [0, 0.5], color: PALE }),
  );

export default popupFrame(
  'FishingAutoFilterPopup',
  '忘川引魂托管',
  [640, 800],
  text('hint', '引到这些精怪时留下，其余的自动出售', { at: [0, 292], fontSize: 24, color: MUTED }),
  rule(FishingAutoOption.MinQuality, '精怪品质', 0),
  rule(FishingAutoOption.Kind, '种类', 1),
  rule(FishingAutoOption.KeepNewRecord, '达到新纪录时停止', 2),
  rule(FishingAutoOption.KeepMarked, '解锁新万妖魂簿时停止', 3),
  rule(FishingAutoOption.SubmitBounty, '是否自动提交悬赏', 4),
  rule(FishingAutoOption.AutoPut, '是否自动放入精魄背包', 5),
  button('startBtn', '开 启', { at: [0, -320], size: [240, 80], color: 'yellow', fontSize: 32 }),
  foldedChoice('kind', { at: [164, place(1)] }),
  foldedChoice('quality', { at: [164, place(0)] }),
);
