import { comp, node, type PrefabNode } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { MUTED, PALE } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingAutoOption } from '../autoRule';
import { optionList } from '../fishingPrefabs';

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

/** It lies over the lines below. */
const choice = (name: string, line: number): PrefabNode =>
  node(
    name,
    { at: [164, place(line)] },
    node(
      'choiceBtn',
      { size: [200, 56] },
      plate('ui/common/shade'),
      comp(ScaleButton),
      text('choiceText', '', { at: [-86, 0], size: [140, 40], fontSize: 24, ...left }),
      node('choiceArrow', { at: [78, 0], angle: -90, scale: 0.6 }, picture('ui/common/arrow_right')),
    ),
    optionList('choices', { at: [0, -30] }),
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
  choice('kind', 1),
  choice('quality', 0),
);
