/*
 * Lays out the full-screen celebration of a finished chapter: effects and a headline above a band
 * with text and rewards, and a closing tip at the bottom. The view fills in the text and rewards.
 */
import { node } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { dimmedGame } from '../../../ui/prefabs/frames';
import { column, fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined, text } from '../../../ui/prefabs/texts';

/**
 * The band is anchored at its upper edge, so the view's tween of scaleY unfolds it downwards from
 * there.
 */
export default node(
  'ChapterResultView',
  { size: [720, 1280] },
  fill(),
  dimmedGame,
  spine('light', 'gold_light', { at: [0, 230], scale: 2.6 }, 'idle2'),
  spine('win_eff', 'chapter_celebration', { at: [0, 230], scale: 1.2 }),
  outlined('headline', '章节完成', { at: [0, 212], fontSize: 56, color: GOLD }),
  node(
    'band',
    { at: [0, 60], size: [720, 0], anchor: [0.5, 1] },
    plate('battle/ui/fight_band_dark'),
    column(24, 40),
    outlined('text', '', { fontSize: 32, color: GOLD }),
    itemGrid('rewards', { perRow: 5 }),
  ),
  node(
    'closeTip',
    { size: [300, 30] },
    fill({ bottom: 90, centerX: 0 }),
    text('closeTxt', '点击空白处关闭', { fontSize: 24, color: MUTED }),
  ),
);
