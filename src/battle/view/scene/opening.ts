/*
 * Builds the list of clips that lead into a battle, in the order in which they are to be seen. The
 * units' appearance comes first if there are any to show, and the start of the stage always closes
 * the list. Banner, subtitle and story stand between them, each left out if it is missing or the
 * same as in `last`.
 */
import type { ActionNode } from '../../../ui/clips/ActionNode';
import type { BattleStartArgs } from '../../BattleStartArgs';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { AppearKind, EntityKind } from '../../BattleViewEnum';
import { AppearClipData } from '../../clips/AppearClip';
import { BannerClipData } from '../../clips/BannerClip';
import { clip } from '../../clips/build/frameClips';
import { StageStartClipData } from '../../clips/StageStartClip';
import { StoryClipData } from '../../clips/StoryClipData';
import { SubtitleClipData } from '../../clips/SubtitleClip';

/** What is shown before a battle, but not before a replay of it. */
export type Opening = Partial<Pick<BattleStartArgs, 'bannerName' | 'subtitleId' | 'storyId'>>;

const appearing: readonly EntityKind[] = [EntityKind.HERO, EntityKind.TORCH];

/** The units appear; then banner, introduction and story, if the last battle had others. */
export function openingClips(
  units: Iterable<BattleUnitInfo>,
  { appearKind = AppearKind.Normal, bannerName, subtitleId, storyId }: Partial<BattleStartArgs>,
  last: Opening,
): ActionNode[] {
  const clips: ActionNode[] = [];
  // Units of other kinds get no appearance; if none is left, the clip is not made at all.
  const entityIds = [...units].filter(unit => appearing.includes(unit.entityKind)).map(({ entityId }) => entityId);
  if (entityIds.length) clips.push(clip(AppearClipData, { entityIds, appearKind }));
  if (bannerName && bannerName !== last.bannerName)
    clips.push(clip(BannerClipData, { Duration: 2, background: bannerName }));
  if (subtitleId && subtitleId !== last.subtitleId)
    clips.push(clip(SubtitleClipData, { Duration: 4.5, code: subtitleId }));
  // With story 7 both now and last time nothing is added, with 8 after 7 it is; an id of 0 counts
  // as no story.
  if (storyId && storyId !== last.storyId) clips.push(clip(StoryClipData, { storyId }));
  return [...clips, clip(StageStartClipData)];
}
