import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { Quality } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroTable } from '../HeroTable';
import { isStarMax } from './heroRules';

/** The item that only this hero needs, once it needs no more of it. It can then be turned into one for others. */
export function spareItem(heroCode: number): ItemEntity | undefined {
  const { quality = 0, fragment = [] } = HeroTable.get(heroCode) ?? {};
  const [item] = fragment;
  return item && quality >= Quality.Red && isStarMax(heroCode)
    ? EntityFactory.Ins.createByType(item[0], item[1])
    : undefined;
}

export function convertSpareItem(heroCode: number): void {
  const item = spareItem(heroCode);
  if (!item?.hasNum) toast.show(`没有可转换的${item?.name ?? '碎片'}`);
  else UIMgr.Ins.open('HeroItemUsePopup', ViewLayerType.Window, { heroCode });
}
