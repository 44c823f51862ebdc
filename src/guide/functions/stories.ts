/*
 * Lets formulas ask whether a story has been seen and start one; ids arrive as texts and become
 * numbers first.
 */
import { StoryMgr } from '../../story/StoryMgr';
import { StorySeenModule } from '../../story/StorySeenModule';
import { type GuideFunctions, toNumber } from './GuideFunctions';

export const storyFunctions: GuideFunctions = {
  storySeen: ([id]) => StorySeenModule.Ins.has(toNumber(id)),
  playStory: ([id]) => StoryMgr.Ins.playStory(toNumber(id)),
};
