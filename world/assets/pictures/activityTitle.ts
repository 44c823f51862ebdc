import { ActEntryTable } from '../../../src/activity/ActEntryTable';
import { filled } from '../../tables/filled';
import type { AssetName } from '../assetName';
import { wordArt } from './sayings';
import type { Picture } from './svg';

/** The name of the activity whose row in `ActEntryTable` has this picture as its title. */
export function activityTitle({ path }: AssetName): Picture {
  const picture = `"${path.slice(path.lastIndexOf('/') + 1)}"`;
  const row = filled(ActEntryTable)
    .store.getValues()
    .toArray()
    .find(({ img_title }) => img_title.includes(picture));
  return wordArt(row ? JSON.parse(row.des_title)[0] : '活动');
}
