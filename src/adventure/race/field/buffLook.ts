import { ResPath } from '../../../core/res/ResPath';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { AdvBuffType, WaveBuffTable } from '../WaveBuffTable';

interface BuffLook {
  name: string;
  value: string;
  icon: string;
}

export const buffIcons: Readonly<Record<AdvBuffType, string>> = {
  [AdvBuffType.Attr]: ResPath.iconPath('func/attack'),
  [AdvBuffType.Profit]: ResPath.iconPath('func/chest'),
};

/** How the player sees a buff; nothing of unknown ones. */
export function buffLook(id: number): BuffLook {
  const { buffType = 0, effect = [] } = WaveBuffTable.get(id) ?? {};
  const [first] = effect;
  const icon = buffIcons[buffType as AdvBuffType] ?? '';
  if (buffType === AdvBuffType.Attr && Array.isArray(first)) {
    const [attr, value] = first as [number, number];
    return { name: '全属性提升', value: `${EntityConfigUtil.attrValue(attr, value)}%`, icon };
  }
  if (buffType === AdvBuffType.Profit) return { name: '关卡奖励提升', value: `${Number(first) / 10}%`, icon };
  return { name: '', value: '', icon };
}
