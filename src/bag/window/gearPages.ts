import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { Logger } from '../../core/log/Logger';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { attrsOfRune } from '../../equip/rune/attrsOfRune';
import { RuneModule } from '../../equip/rune/RuneModule';
import { RuneProxy } from '../../equip/rune/RuneProxy';
import { RuneType } from '../../equip/rune/RuneType';
import { HeroModule } from '../../hero/HeroModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { ToyRecord } from '../../net/records/ToyRecord';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { MagicModuleEventType } from '../../treasure/magic/MagicModuleEventType';
import { isWearable } from '../../treasure/magic/magicRules';
import { ToyModule } from '../../treasure/ToyModule';
import { ToyModuleEventType } from '../../treasure/ToyModuleEventType';
import { UIMgr } from '../../ui/view/UIMgr';
import type { BagTabPage } from './BagTabPage';
import { weaponCapacity } from './itemPages';

interface GearRecord {
  uuid: string;
  code: number;
  num: number;
  heroUuid: string;
}

/** Things with a record of their own, which tells who wears them. */
class Gear<R extends GearRecord> {
  private readonly records = new WeakMap<ItemEntity, R>();

  constructor(
    private readonly kind: EntityType,
    private readonly all: () => readonly R[],
  ) {}

  /** What the tables don't know is left out: the server may be newer than the game. */
  readonly getItems = (): ItemEntity[] =>
    this.all().flatMap(record => {
      const { code, num, uuid } = record;
      const thing = EntityFactory.Ins.create({ kind: this.kind, code, num, uuid });
      if (!thing || !hasRow(thing)) return [];
      this.records.set(thing, record);
      return thing;
    });

  /** As it was when the bag listed it: quick enough to sort by. */
  readonly recordOf = (thing: ItemEntity): R => this.records.get(thing)!;
  /** As it is now. Windows over the bag may have changed it without the bag being drawn anew. */
  readonly latest = (thing: ItemEntity): R =>
    this.all().find(({ uuid }) => uuid === thing.uuid) ?? this.recordOf(thing);
  readonly isWorn = (thing: ItemEntity): boolean => this.recordOf(thing).heroUuid !== '';
  /** Below 0 when only `a` is worn. */
  readonly wornFirst = (a: ItemEntity, b: ItemEntity): number => Number(this.isWorn(b)) - Number(this.isWorn(a));
}

function hasRow(thing: ItemEntity): boolean {
  try {
    if (thing.config) return true;
  } catch {} // most kinds throw
  Logger.warn(`The bag holds the unknown thing ${thing.code} of kind ${thing.kind}`);
  return false;
}

/** The columns of its table that only this kind of thing has. */
const rowOf = <Row>(thing: ItemEntity): Row => thing.config as Row;

// ---------------------------------------------------------------- treasures

const treasures = new Gear(EntityType.Toy, () => ToyModule.Ins.allToys);
const starsOf = (treasure: ItemEntity) => rowOf<{ stars: number }>(treasure).stars;

export const TreasureBagPage: BagTabPage = {
  title: '宝物',
  tabIcon: ResPath.uiPath('bag/vase'),
  notice: RedDotKey.BagToys,
  getItems: treasures.getItems,
  compare: (a, b) => treasures.wornFirst(a, b) || b.quality - a.quality || starsOf(b) - starsOf(a),
  useText: () => '查看详情',
  onUse(treasure) {
    const args = { toyInfo: treasures.latest(treasure), isShowUpStar: true };
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, args);
  },
  marks: treasure => ({
    isWorn: treasures.isWorn(treasure),
    hasDot: ToyModule.Ins.canUpStar(treasures.recordOf(treasure)),
  }),
  watch(bag) {
    const { Changed, UpStarred, Reforged, AttrsCleared, Exchanged } = ToyModuleEventType;
    bag.listen(ToyModule.Ins, Changed, () => bag.refresh());
    const follow = (now: ToyRecord | undefined) => now && bag.showThing(now.uuid);
    for (const type of [UpStarred, Reforged, AttrsCleared]) {
      bag.listen(ToyModule.Ins, type, (_: ToyModule, [, now]: [ToyRecord, ToyRecord?]) => follow(now));
    }
    bag.listen(ToyModule.Ins, Exchanged, (_: ToyModule, [, , left]: (ToyRecord | undefined)[]) => follow(left));
  },
};

// ---------------------------------------------------------------- divine weapons

const weapons = new Gear(EntityType.Magic, () => MagicModule.Ins.weapons);

export const MagicBagPage: BagTabPage = {
  title: '神兵',
  tabIcon: ResPath.uiPath('bag/sword'),
  getItems: weapons.getItems,
  compare(a, b) {
    const [first, second] = [weapons.recordOf(a), weapons.recordOf(b)];
    return (
      weapons.wornFirst(a, b) ||
      b.quality - a.quality ||
      second.star - first.star ||
      second.level - first.level ||
      first.code - second.code
    );
  },
  canUse: isWearable,
  useText: () => '查看详情',
  onUse(weapon) {
    UIMgr.Ins.open('MagicDetailPopup', ViewLayerType.Window, { magicUuid: weapon.uuid, showGoWearBtn: true });
  },
  marks: weapon => ({ isWorn: weapons.isWorn(weapon) }),
  capacity: weaponCapacity,
  watch: bag => bag.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, () => bag.refresh()),
};

// ---------------------------------------------------------------- runes

interface RuneRow {
  /** Its colour. */
  kind: number;
  level: number;
  /** 1 or a text: it can be taken apart on its own. */
  groupFlag: number;
  markText: string;
}

const TOP_LEVEL = 6;
/** Runes below it can be taken apart many at a time. */
const RARE_LEVEL = 4;

const runes = new Gear(EntityType.Rune, () => RuneModule.Ins.allRunes);
const isRuneWorn = (rune: ItemEntity) => runes.latest(rune).heroUuid !== '';
const isRuneOpen = () => FunctionOpenMgr.Ins.checkOpen(FeatureId.Rune).allow;

/** Here the worn ones come last: the others are to be used up. */
export const RuneBagPage: BagTabPage = {
  title: '符文',
  tabIcon: ResPath.uiPath('bag/rune'),
  getItems: runes.getItems,
  compare(a, b) {
    const [first, second] = [rowOf<RuneRow>(a), rowOf<RuneRow>(b)];
    return runes.wornFirst(b, a) || second.level - first.level || second.kind - first.kind;
  },
  canUse(rune) {
    const { level, groupFlag, markText } = rowOf<RuneRow>(rune);
    return isRuneWorn(rune) || (level === TOP_LEVEL && groupFlag === 1) || markText !== '';
  },
  useText: rune => (isRuneWorn(rune) ? '拆卸' : '分解'),
  useColor: rune => (isRuneWorn(rune) ? BtnColor.BLUE : BtnColor.GREEN),
  onUse(rune) {
    if (!isRuneOpen()) return;
    const { uuid, heroUuid, pos } = runes.latest(rune);
    if (heroUuid) RuneProxy.Ins.takeOff({ uuid, heroUuid, pos });
    else UIMgr.Ins.open('RuneReSolveView', ViewLayerType.Window, rune);
  },
  marks: rune => ({ isWorn: runes.isWorn(rune) }),
  attrs: rune => attrsOfRune(runes.latest(rune)),
  wearer: rune => HeroModule.Ins.heroName(HeroModule.Ins.getHero(runes.latest(rune).heroUuid)?.code ?? 0) ?? '',
  forAll: {
    text: '批量分解',
    onClick() {
      if (!isRuneOpen()) return;
      const hasCommon = runes.getItems().some(rune => !runes.isWorn(rune) && rowOf<RuneRow>(rune).level < RARE_LEVEL);
      if (hasCommon) UIMgr.Ins.open('RuneAllReSolveView', ViewLayerType.Window);
      else toast.show('暂无可分解符文');
    },
  },
  watch(bag) {
    for (const type of [RuneType.Update, RuneType.TakeOff]) bag.listen(RuneModule.Ins, type, () => bag.refresh());
  },
};
