import { type PrefabNode, ref } from '../../engine/prefab';
import { popupFrame } from '../../ui/prefabs/frames';
import { hint, lookDetails, lookList, lookStage } from '../skin/lookPrefabs';

/** The nodes of a `LookPopup`. */
export const lookPopup = (name: string, title: string): PrefabNode =>
  popupFrame(
    name,
    title,
    [692, 800],
    lookStage({ at: [0, 20] }),
    lookList({ at: [0, -126] }, { emptyTip: ref('hint') }),
    hint('暂无数据', { at: [0, -126] }),
    lookDetails({ at: [0, -300] }),
  );
