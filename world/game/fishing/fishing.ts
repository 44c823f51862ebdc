import { ItemSubType } from '../../../src/bag/item/ItemSubType';
import { ItemTable, type Thing } from '../../../src/bag/item/ItemTable';
import { TaskKind } from '../../../src/bag/task/TaskEnum';
import { TaskMsg } from '../../../src/bag/task/TaskMsg';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import type { CatchRecord } from '../../../src/fishing/catchLog';
import { CatchOutcome, FishingAttr, RerollPayKind, SpiritKind } from '../../../src/fishing/FishingEnum';
import { FishingMsg, type TackleAttr } from '../../../src/fishing/FishingMsg';
import {
  EssenceGearTable,
  FishingIslandTable,
  FishingSetTable,
  SoulMasterTable,
  SpiritTable,
  TackleLevelTable,
  TackleTable,
} from '../../../src/fishing/fishingTables';
import { now } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { PlayerCards } from '../activity/PlayerCards';
import { Bag } from '../bag/bag';
import { PlayerTasks } from '../bag/tasks';
import { Deed, did } from '../deeds';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, joined, keeps } from '../things';
import { Bounties } from './bounties';
import { biteAt, newSpirit, rowOf, type Spirit } from './riverSpirits';
import { SoulJars } from './soulJars';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const DATA_CHANGED = { err: 10004 };
const TOO_FEW_ITEMS = { err: 10006 };

interface Tackle {
  readonly code: number;
  level: number;
  attrs: readonly TackleAttr[];
  newAttrs: readonly TackleAttr[];
}

const rowsOf = <Row extends object>(table: { store: { getValues(): Iterable<Row> } }) => [...table.store.getValues()];

/** What a player has done at the river, and what they have from there. */
export class SoulFishing {
  private island = 1;
  private power = settingOf('FishPowerMax');
  private lastPowerTime = now();
  bait = settingOf('FishFreeBait');
  /** Just caught. The player has to keep it, sell it or hand it in. */
  fish?: Spirit;
  jarLevel = 1;
  masterLevel = 1;
  masterExp = 0;
  castCount = 0;
  readonly activatedSets: number[] = [];
  readonly claimedIslands: number[] = [];
  readonly brokenLevels: number[] = [];
  spirits: Spirit[] = [];
  readonly handbook = new Map<number, { code: number; num: number; maxSize: number; attrs: Spirit['attrs'] }>();
  readonly tackles: Tackle[] = rowsOf(filled(TackleTable)).map(({ code }) => ({
    code,
    level: 1,
    attrs: [],
    newAttrs: [],
  }));
  /** Testers have said what is caught next. */
  next?: number;
  private rolls = 0;

  constructor(private readonly player: Player) {}

  /** As the client has it. */
  get info() {
    const { island: sceneId, jarLevel: level, bait, fish, masterLevel, masterExp, castCount } = this;
    const { activatedSets, claimedIslands, brokenLevels } = this;
    const lists = { activatedSets, claimedIslands, brokenLevels };
    return { sceneId, level, bait, fish, masterLevel, masterExp, castCount, ...lists, ...this.powerState };
  }

  // ---------------------------------------------------------------- soul power

  /** It comes back by itself, point by point. */
  get powerState() {
    const pace = settingOf('FishPowerInterval');
    const missing = Math.max(0, settingOf('FishPowerMax') - this.power);
    const gained = Math.min(missing, Math.floor((now() - this.lastPowerTime) / pace));
    this.power += gained;
    this.lastPowerTime = gained < missing ? this.lastPowerTime + gained * pace : now();
    return { power: this.power, lastPowerTime: this.lastPowerTime };
  }

  addPower(num: number): void {
    this.power = this.powerState.power + num;
  }

  // ---------------------------------------------------------------- spirits

  rise(code: number): Spirit {
    return newSpirit(code, this.castCount, this.handbook.get(code)?.maxSize);
  }

  /** Gives what the handbook says of it now. */
  note({ code, age, attrs }: Spirit) {
    const known = this.handbook.get(code);
    const best = known && known.maxSize >= age ? known : { maxSize: age, attrs };
    const entry = { ...best, code, num: (known?.num ?? 0) + 1 };
    this.handbook.set(code, entry);
    return entry;
  }

  /** What bites next, and whether it can be held: with good tackle fewer get away. */
  bite(): { outcome: CatchOutcome; code: number } {
    const { next, bait, island, castCount, skills } = this;
    this.next = undefined;
    if (next) return { outcome: CatchOutcome.Success, code: next };
    const luck = bait === settingOf('FishFreeBait') ? 0 : 50 + skills.luck / 2; // the free one calls all of them
    const { outcome, code } = biteAt(island, castCount, luck);
    const strength = outcome === CatchOutcome.Escape ? skills.focus : skills.tough;
    return { outcome: (castCount * 37) % 100 < strength ? CatchOutcome.Success : outcome, code };
  }

  /** The one that was just caught, or one of the bag that no hero wears. */
  find(uuid: string): Spirit | undefined {
    if (this.fish?.uuid === uuid) return this.fish;
    return this.player.get(SoulJars).isWorn(uuid) ? undefined : this.spirits.find(spirit => spirit.uuid === uuid);
  }

  /** Tells which of the bag have gone. */
  remove({ uuid }: Spirit): string[] {
    if (this.fish?.uuid === uuid) {
      this.fish = undefined;
      return [];
    }
    this.spirits = this.spirits.filter(spirit => spirit.uuid !== uuid);
    return [uuid];
  }

  // ---------------------------------------------------------------- 魂师

  /** At some levels its tasks come before the next one. */
  learn(exp: number): void {
    this.masterExp += exp * ((this.player.get(PlayerCards).sumOf('factor') || 100) / 100);
    for (;;) {
      const row = filled(SoulMasterTable).get(this.masterLevel)!;
      const isHeld = listOf(row.breakTasks).length > 0 && !this.brokenLevels.includes(row.level);
      if (!row.exp || isHeld) this.masterExp = Math.min(this.masterExp, row.exp);
      if (!row.exp || isHeld || this.masterExp < row.exp) return;
      this.masterExp -= row.exp;
      this.masterLevel++;
    }
  }

  /** False where that island isn't open yet. */
  moveTo(island: number): boolean {
    const row = filled(FishingIslandTable).get(island);
    if (!row || row.unlockLevel > this.masterLevel) return false;
    this.island = island;
    return true;
  }

  // ---------------------------------------------------------------- what heroes gain

  /** By the sets of the handbook. */
  get setAttrs(): (readonly [id: number, value: number])[] {
    return this.activatedSets.flatMap(code => listOf(filled(FishingSetTable).get(code)?.rewardAttrs));
  }

  /** By how much the tackle raises what the spirits in the jars give, in ten-thousandths. */
  get jarBonus(): number {
    const found = this.tackles.map(({ attrs }) => attrs.find(({ kind }) => kind === FishingAttr.JarSpirits));
    return found.find(Boolean)?.value ?? 0;
  }

  // ---------------------------------------------------------------- tackle

  /** What the tackle does for the player, and a bit more with each level of the soul master. */
  get skills() {
    const attrs = this.tackles.flatMap(piece => listOf(levelRow(piece)?.attrs));
    const [[, bonus] = [0, 0]] = listOf(filled(SoulMasterTable).get(this.masterLevel)?.attrs);
    const sum = (id: FishingAttr) => {
      const total = attrs.reduce((all, [kind, value]) => all + (kind === id ? value : 0), 0);
      return Math.floor(total * (1 + bonus / 10_000));
    };
    const { Lucky, Tough, Active, Focus, Speed } = FishingAttr;
    return { luck: sum(Lucky), tough: sum(Tough), persistence: sum(Active), focus: sum(Focus), reaction: sum(Speed) };
  }

  tackle(code: number): Tackle | undefined {
    return this.tackles.find(piece => piece.code === code);
  }

  /** Three new attributes, each time others. */
  roll(): TackleAttr[] {
    const kinds = Object.values(FishingAttr).filter((kind): kind is number => Number(kind) > 0);
    return [0, 1, 2].map(() => {
      const code = 1 + (this.rolls % 7);
      const kind = kinds[(this.rolls++ * 5) % kinds.length]!;
      return { code, kind, value: kind > 500 ? code * 100 : code };
    });
  }
}

const levelRow = ({ code, level }: Tackle) =>
  rowsOf(filled(TackleLevelTable)).find(row => row.code === code && row.level === level);

/** So many casts at once. What has no room is sold. */
export function castQuickly(player: Player, num: number) {
  const own = player.get(SoulFishing);
  const rewards = Array.from({ length: num }, () => {
    const { outcome, code } = own.bite();
    own.castCount++;
    if (outcome !== CatchOutcome.Success) return {};
    own.learn(rowOf({ code }).quality + 1);
    const isKept = rowOf({ code }).kind !== SpiritKind.Rubbish && own.spirits.length < settingOf('FishBagMax');
    return give(player, isKept ? [[EntityType.Fish, code, 1]] : (rowOf({ code }).price ?? []));
  });
  return joined(rewards);
}

/** The set is complete, or whatever else lists spirits. */
const isCaught = (player: Player, codes: readonly number[] = []) =>
  codes.every(code => player.get(SoulFishing).handbook.has(code));

export const fishing = answers(FishingMsg, {
  getInfo: (_request, player) => ({ info: player.get(SoulFishing).info, tackles: player.get(SoulFishing).tackles }),
  getHandbook: (_request, player) => ({ entries: [...player.get(SoulFishing).handbook.values()] }),
  getSpirits: (_request, player) => ({ spirits: player.get(SoulFishing).spirits }),
  getPower: (_request, player) => player.get(SoulFishing).powerState,
  buyPower({ num }, player) {
    const own = player.get(SoulFishing);
    const cost = charge(player, [[EntityType.Currency, 1, 5]], num);
    if (!cost) return REFUSED;
    own.addPower(num);
    return { powerState: own.powerState, cost };
  },

  // ---------------------------------------------------------------- a catch

  fishing(_request, player) {
    const own = player.get(SoulFishing);
    if (own.fish) return DATA_CHANGED;
    if (own.powerState.power < 1) return REFUSED;
    const isFree = own.bait === settingOf('FishFreeBait');
    const cost = isFree ? {} : charge(player, [[EntityType.Item, own.bait, 1]]);
    if (!cost) return TOO_FEW_ITEMS;
    const { outcome, code } = own.bite();
    own.addPower(-1);
    own.castCount++;
    const isCaught = outcome === CatchOutcome.Success;
    own.fish = isCaught ? own.rise(code) : undefined;
    const entry = own.fish && own.note(own.fish);
    own.learn(isCaught ? rowOf({ code }).quality + 1 : 1);
    const { info } = own;
    const time = Math.round((4 + (own.castCount % 5)) / (1 + own.skills.reaction / 100));
    const record: CatchRecord = { code, time, outcome, age: own.fish?.age, ...own.skills };
    player.afterAnswer(() => {
      player.push(FishingMsg, 'masterExp', own);
      player.push(FishingMsg, 'fishingLog', { info: JSON.stringify(record) });
      did(player, Deed.SoulCast);
      if (isCaught) did(player, Deed.SpiritCaught);
    });
    return { info, time, outcome, entry, cost };
  },
  keepFish(_request, player) {
    const own = player.get(SoulFishing);
    const { fish } = own;
    const hasRoom = own.spirits.length < settingOf('FishBagMax');
    if (!fish || !hasRoom || rowOf(fish).kind === SpiritKind.Rubbish) return REFUSED;
    own.fish = undefined;
    own.spirits.push(fish);
    return { info: own.info, spirits: [fish] };
  },
  /** Records are worth twice as much. */
  sellFish({ uuid }, player) {
    const own = player.get(SoulFishing);
    const spirit = own.find(uuid);
    const price = spirit && rowOf(spirit).price;
    if (!price?.length) return REFUSED;
    const removed = own.remove(spirit!);
    return { info: own.info, reward: give(player, price, spirit!.isNewRecord ? 2 : 1), removed };
  },
  bountySubmit({ uuid }, player) {
    const own = player.get(SoulFishing);
    const spirit = own.find(uuid);
    const order = spirit && player.today(Bounties).submit(rowOf(spirit));
    if (!order) return REFUSED;
    const removed = own.remove(spirit);
    player.push(TaskMsg, 'taskP', { tasks: [order] });
    if (removed.length) player.push(FishingMsg, 'spiritsUpdate', { removed });
    return { info: own.info };
  },

  useBait({ code }, player) {
    const own = player.get(SoulFishing);
    const isBait = filled(ItemTable).get(code)?.kind === ItemSubType.FishBait;
    if (!isBait || (code !== settingOf('FishFreeBait') && !player.get(Bag).count(code))) return REFUSED;
    own.bait = code;
    return { info: own.info };
  },
  changeIsland: ({ code }, player) =>
    player.get(SoulFishing).moveTo(code) ? { info: player.get(SoulFishing).info } : REFUSED,

  // ---------------------------------------------------------------- growth

  masterBreak(_request, player) {
    const own = player.get(SoulFishing);
    const tasks = listOf(filled(SoulMasterTable).get(own.masterLevel)?.breakTasks);
    const list = player.get(PlayerTasks).listOf(TaskKind.FishLevel)!;
    if (!tasks.length || own.brokenLevels.includes(own.masterLevel)) return REFUSED;
    if (!tasks.every(code => list.isDone(code))) return REFUSED;
    own.brokenLevels.push(own.masterLevel);
    own.learn(0);
    return { info: own.info };
  },
  activateSet({ code }, player) {
    const own = player.get(SoulFishing);
    const row = filled(FishingSetTable).get(code);
    if (!row || own.activatedSets.includes(code) || !isCaught(player, row.setSpirits)) return REFUSED;
    own.activatedSets.push(code);
    player.get(Heroes).onAllGrown();
    return { info: own.info };
  },
  claimIsland({ island }, player) {
    const own = player.get(SoulFishing);
    const sets = rowsOf(filled(FishingSetTable)).filter(row => row.island === island);
    const isDue = sets.length > 0 && sets.every(({ setSpirits }) => isCaught(player, setSpirits));
    if (!isDue || own.claimedIslands.includes(island)) return REFUSED;
    own.claimedIslands.push(island);
    return { reward: give(player, [[EntityType.Currency, 1, 100]]), claimedIslands: own.claimedIslands };
  },
  upLevel(_request, player) {
    const own = player.get(SoulFishing);
    const { nextLevel = 0 } = filled(EssenceGearTable).get(own.jarLevel) ?? {};
    const cost = nextLevel > 0 && charge(player, thingsIn(EssenceGearTable, own.jarLevel, 'cost'));
    if (!cost) return REFUSED;
    own.jarLevel = nextLevel;
    return { cost, info: own.info };
  },

  tackleUpLevel({ code }, player) {
    const tackle = player.get(SoulFishing).tackle(code);
    const row = tackle && levelRow(tackle);
    if (!row?.cost) return REFUSED;
    const list = player.get(PlayerTasks).listOf(TaskKind.FishGear)!;
    if (row.breakTask && !list.isDone(row.breakTask)) return REFUSED;
    const cost = charge(player, row.cost.slice(0, 1));
    if (!cost) return TOO_FEW_ITEMS;
    if (row.breakTask) list.claim(row.breakTask);
    tackle!.level++;
    return { tackle, cost };
  },
  tackleReroll({ code, payKind }, player) {
    const own = player.get(SoulFishing);
    const tackle = own.tackle(code);
    const price =
      payKind === RerollPayKind.Money ? [[EntityType.Currency, 1, 20]] : settingOf<Thing[]>('FishRerollCost');
    const cost = tackle && charge(player, price.slice(0, 1) as Thing[]);
    if (!cost) return TOO_FEW_ITEMS;
    tackle.newAttrs = own.roll();
    return { tackle, cost };
  },
  tackleRerollSave({ code }, player) {
    const tackle = player.get(SoulFishing).tackle(code);
    if (!tackle?.newAttrs.length) return REFUSED;
    Object.assign(tackle, { attrs: tackle.newAttrs, newAttrs: [] });
    player.get(Heroes).onAllGrown();
    return { tackle };
  },
});

keeps(EntityType.Fish, {
  knows: code => filled(SpiritTable).get(code) !== undefined,
  add(player, code, num) {
    const own = player.get(SoulFishing);
    const fishes = Array.from({ length: num }, () => own.rise(code));
    for (const spirit of fishes) own.note(spirit);
    own.spirits.push(...fishes);
    return { fishes };
  },
});
