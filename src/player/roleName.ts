import { RandomUtil } from '../core/math/RandomUtil';
import { Switch } from '../data/SwitchKey';
import { SDKMgr } from '../platform/SDKMgr';
import { RoleNameTable, SensitiveWordTable } from './roleTables';

/** Characters outside the basic plane, such as emoji: not every screen can show them. */
const SURROGATE = /[\ud800-\udfff]/;

/** Why a player may not write that; nothing when they may. */
export function refusalOf(text: string, checkWords: boolean, wordRefusal: string): string | undefined {
  const plain = text.toLowerCase().trim();
  if (!plain) return '空空的!';
  if (SURROGATE.test(plain)) return '检测到特殊字符';
  const isChecked = checkWords && Number(SDKMgr.Ins.getSwitch(Switch.SensitiveWords, 0)) !== 0;
  return isChecked && hasBadWord(plain) ? wordRefusal : undefined;
}

const hasBadWord = (plain: string) =>
  SensitiveWordTable.store.findIndex(({ word }) => word && plain.includes(word.toLowerCase())) >= 0;

export function randomName(): string {
  const rows = RoleNameTable.store.getValues().toArray();
  const pick = (part: 'firstPart' | 'secondPart') => RandomUtil.pick(rows.map(row => row[part]).filter(Boolean)) ?? '';
  return pick('firstPart') + pick('secondPart');
}
