import { node } from '../../../engine/prefab';
import { sprite } from '../../../ui/prefabs/pictures';
import { packPopup, slogan } from './packNodes';

export default packPopup(
  'ActFestivalGiftPopup',
  '佳节礼包',
  'moon_night',
  node('figure', { at: [212, -64] }, sprite('bg_1', { at: [-22, 64], size: [190, 190] })),
  slogan('caption', ''),
);
