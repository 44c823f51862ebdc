import { ItemTable, type Thing } from '../../bag/item/ItemTable';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { RuneTable } from '../../equip/rune/runeTables';
import { HeroModule } from '../../hero/HeroModule';
import { HeroProxy } from '../../hero/HeroProxy';
import { HeroTable } from '../../hero/HeroTable';
import { MagicTable } from '../../treasure/magic/magicTables';
import { ToyTable } from '../../treasure/toyTables';
import { ask, grant } from '../ask';
import { type Command, type Commands, toNumber } from './Command';

const MUCH = 100_000_000;
const FIRST_HERO = 41_000_001;
/** Things that the server takes at once. */
const CHUNK = 20;

const items = () => ItemTable.store.getValues().toArray();

const orToast =
  (text: string, run: Command): Command =>
  params => {
    try {
      run(params);
    } catch {
      toast.show(text);
    }
  };

/** What gives things to the player. */
export const grantCommands: Commands = {
  /** By id, or else by name. */
  addItem([id, name, count]) {
    const num = toNumber(count);
    if (num < 0) {
      toast.show('num < 0');
      return;
    }
    const code = toNumber(id) || (name && items().find(row => row.name === name)?.id);
    if (code) grant([[EntityType.Item, code, num]]);
    else toast.show('找不到配置');
  },
  allRune([level]) {
    const runes = RuneTable.store.getValues().toArray();
    grant(runes.filter(rune => rune.level === Number(level)).map(({ code }) => [EntityType.Rune, code, 1]));
  },
  allNStartHero([star]) {
    const rows = HeroTable.store.getValues().toArray();
    const heroes = rows.filter(({ initStar, auxFlag }) => initStar === Number(star) && !auxFlag);
    grant(heroes.map(({ code }) => [EntityType.Hero, code, 1]));
  },
  allToy([quality]) {
    const toys = ToyTable.store.getValues().toArray();
    grant(toys.filter(toy => toy.quality === Number(quality)).map(({ code }) => [EntityType.Toy, code, 1]));
  },
  allMagic([count]) {
    const weapons = MagicTable.store.getValues().toArray();
    grant(weapons.map(({ code }) => [EntityType.Magic, code, toNumber(count) || 1]));
  },
  $diamond: orToast('命令异常！', () => grant([[EntityType.Currency, CurrencyType.Diamond, MUCH]])),
  $gold: orToast('命令异常！', () => grant([[EntityType.Currency, CurrencyType.Gold, MUCH]])),
  /** A thousand of one, or a hundred of everything. */
  $item9999: orToast('命令异常啦！', ([code]) => {
    if (code) {
      grant([[EntityType.Item, toNumber(code), 1000]]);
      return;
    }
    const things = items().flatMap(({ id, gmGrant }): Thing[] => (gmGrant ? [[EntityType.Item, id, 100]] : []));
    for (let i = 0; i < things.length; i += CHUNK) grant(things.slice(i, i + CHUNK));
  }),
  /** A hero who joins the team if there is room. */
  addKind() {
    ask('command31', { code: FIRST_HERO, num: 1 }, ({ reward }) => {
      const uuid = reward?.heros?.[0]?.uuid;
      if (uuid && HeroModule.Ins.firstFreePos) HeroProxy.Ins.putOn({ uuid });
    });
  },
};
