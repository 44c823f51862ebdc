import { readJson } from '../core/base/readJson';
import { ConfigTable } from '../core/tables/ConfigTable';
import { StorySeenModule } from './StorySeenModule';

/** What is told before the battles of this stage of the adventure, until the player knows it; 0 is nothing. */
export function storyBefore(stage: number): number {
  const stories = readJson<Record<number, number>>(ConfigTable.get('stageStories')?.param, 'stageStories');
  const id = stories?.[stage] ?? 0;
  return StorySeenModule.Ins.has(id) ? 0 : id;
}
