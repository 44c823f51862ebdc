import { beforeEach, expect, test, vi } from 'vitest';
import '../index';
import { toast } from '../../core/open/toast';
import { fill } from '../../core/tables/testing';
import { EntityType } from '../../data/EntityType';
import { SkillTable } from '../../data/tables/SkillTable';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { RichText } from '../../engine/components/RichText';
import { tap } from '../../engine/headless/touch';
import { RuneTable } from '../../equip/rune/runeTables';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { standIn } from '../../net/entity/testing';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Magical } from '../../net/records/Magical';
import { Rune } from '../../net/records/Rune';
import {
  MagicGrowthTable,
  MagicLevelTable,
  MagicRealmSkillTable,
  MagicSoulRealmTable,
} from '../../treasure/magic/magicTables';
import { openView, troublesOf } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ConvertPickPopup } from './ConvertPickPopup';
import { WeaponPreviewPopup } from './WeaponPreviewPopup';

registerPrefabs(import.meta.glob(['./*.prefab.ts', '../../ui/common/item/StarBar.prefab.ts'], { eager: true }));

class Gear extends ItemEntity {
  override get config() {
    return { name: `物${this.code}`, quality: 5 };
  }
}
for (const kind of [EntityType.Magic, EntityType.Rune]) standIn(EntityFactory, kind, Gear);

const weapon = ProtoCodec.create(Magical, {
  uuid: 'w',
  code: 1,
  soulRealm: 2,
  entry: { 1: { id: 1, traitOn: true }, 2: { id: 2, traitOn: true }, 3: { id: 3 } },
});
const rune = ProtoCodec.create(Rune, { uuid: 'r', code: 2, num: 12, extraAttrs: { 501: 250 } });

beforeEach(() => {
  fill(MagicGrowthTable, [1, 0, '', 10], [2, 0, '[[2,12350]]', 0]);
  fill(MagicRealmSkillTable, [1, 2, 20]);
  fill(SkillTable, [10, '剑气'], [20, '剑气·真意']);
  fill(MagicSoulRealmTable, [0], [1], [2, '', 10]);
  fill(MagicLevelTable, [1, 1, 0, '[[1,800000]]']);
  fill(RuneTable, [2, 0, 1, '[[2,100]]']);
});

/** As the player reads it. */
const read = ({ string }: { string: string }) => string.replaceAll('<br/>', '\n').replaceAll(/<.*?>/g, '');

test.each([
  ['nothing chosen', undefined, '选择'],
  ['this one chosen', 'w', '取消'],
  ['another one chosen', 'x', '替换'],
])('the button of a weapon, with %s', (_, pickedUuid, caption) => {
  const onClick = vi.fn();
  const kind = EntityType.Magic;
  const { choices } = openView(ConvertPickPopup, { kind, list: [{ kind, itemInfo: weapon, onClick, pickedUuid }] });
  const { pickBtn, attrs, numLabel } = choices.getCellComponent(0)!;
  expect([pickBtn.string, read(attrs), numLabel.string]).toEqual([caption, '生命 +123.5\n技能：剑气·真意', '']);
  tap(pickBtn.node);
  expect(onClick.mock.calls).toEqual([[weapon, kind]]);
});

test.each([
  ['a weapon', EntityType.Magic, weapon, 0],
  ['a rune', EntityType.Rune, rune, 1],
] as const)('%s that is grey', (_, kind, itemInfo, clicks) => {
  const tips = vi.spyOn(toast, 'show').mockReturnValue();
  const onClick = vi.fn();
  const view = openView(ConvertPickPopup, { kind, list: [{ kind, itemInfo, onClick, isGary: true }] });
  tap(view.choices.getCellComponent(0)!.pickBtn.node);
  expect([onClick.mock.calls.length, tips.mock.calls.length]).toEqual([clicks, 1 - clicks]);
});

test('a rune shows what was chosen for it last, and how many there are', () => {
  const kind = EntityType.Rune;
  const view = openView(ConvertPickPopup, { kind, list: [{ kind, itemInfo: rune, onClick() {} }] });
  const { nameLabel, attrs, numLabel } = view.choices.getCellComponent(0)!;
  expect([nameLabel.string, read(attrs), numLabel.string]).toEqual(['物2', '生命 +1\n攻击 +2.5%', '拥有：12']);
});

test('a new weapon keeps what the old one has of its own, with the bonus of its soul casting', () => {
  const itemInfo = EntityFactory.Ins.createByType(EntityType.Magic, 1)!;
  const view = openView(WeaponPreviewPopup, { itemInfo, selectedWeapon: weapon });
  const texts = () => ['attrs', 'traits'].map(name => read(view.c(name, RichText)));
  expect(view.c('lb_quality', GameLabel).string).toBe('品质：史诗');
  expect(texts()).toEqual(['攻击 +8000', '生命 +123.5(+12.35)\n技能：剑气·真意']);
  view.reopen({ itemInfo });
  expect([view.g('traits').active, view.g('hints').active]).toEqual([false, true]);
});

test.each(['ConvertPickPopup', 'WeaponPreviewPopup'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
