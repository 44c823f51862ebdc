import { ActEntryTable } from '../../../src/activity/ActEntryTable';
import { filled } from '../../tables/filled';
import type { AssetName } from '../assetName';
import { wordArt } from './sayings';
import type { Picture } from './svg';

/**
 * The name of the activity whose row in `ActEntryTable` has this picture as its title. One with several titles has their
 * texts behind its name.
 */
export function activityTitle({ path }: AssetName): Picture {
  const picture = path.slice(path.lastIndexOf('/') + 1);
  const row = filled(ActEntryTable)
    .store.getValues()
    .toArray()
    .find(({ img_title }) => img_title.includes(`"${picture}"`));
  if (!row) return wordArt('活动');
  const [name, ...titles]: string[] = JSON.parse(row.des_title);
  return wordArt(titles[JSON.parse(row.img_title).indexOf(picture)] ?? name!);
}
