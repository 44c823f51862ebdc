import { StoryDataLoader } from '../battle/clips/StoryDataLoader';
import { JsonAsset } from '../engine/assets/JsonAsset';

/** Two who talk, without the stories' file. */
export function sampleStory(): { storyId: number } {
  const talk = (LineId: number) => ({
    $vn: 'DialogueClipData',
    LineId,
    IsFirst: LineId === 1003,
    IsLast: LineId === 1004,
  });
  const Node = { $vn: 'SequenceClipData', Childs: [talk(1003), talk(1004)] };
  StoryDataLoader.Ins.loadJson('sample', new JsonAsset({ 1: { Node } }));
  return { storyId: 1 };
}
