import { ActModule } from '../activity/ActModule';
import { ItemTable, type Thing } from '../bag/item/ItemTable';
import { readJson } from '../core/base/readJson';
import { CurrencyType } from '../core/enums/CurrencyType';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { engine } from '../engine/Engine';
import { RuneTable } from '../equip/rune/runeTables';
import { HeroModule } from '../hero/HeroModule';
import { HeroProxy } from '../hero/HeroProxy';
import { HeroTable } from '../hero/HeroTable';
import { NetSession } from '../net/session/NetSession';
import { FriendProxy } from '../social/friend/FriendProxy';
import { StoryMgr } from '../story/StoryMgr';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { GmProxy } from './GmProxy';

/** What a tester has typed into the boxes of a row. */
type Params = readonly string[];

const MUCH = 100_000_000;
const FIRST_HERO = 41_000_001;
/** Things that the server takes at once. */
const CHUNK = 20;

const grant = (things: readonly Thing[]) =>
  GmProxy.Ins.sendGmCommand('AddRewards', { rewards: JSON.stringify(things) });
/** 0 for an empty text, as for one that is no number. */
const toNumber = (text = '') => Number(text) || 0;

/**
 * The commands of the console that the game carries out itself, by their words. What the server does by itself has no
 * entry here.
 */
export const GMCommand: Readonly<Record<string, (params: Params) => void>> = {
  // ---------------------------------------------------------------- grants

  addItem([id, name, count]) {
    const num = toNumber(count);
    if (num < 0) {
      toast.show('num < 0');
      return;
    }
    const code =
      toNumber(id) ||
      (name &&
        ItemTable.store
          .getValues()
          .toArray()
          .find(row => row.name === name)?.id);
    if (code) grant([[EntityType.Item, code, num]]);
    else toast.show('找不到配置');
  },
  allRune([level]) {
    const rows = RuneTable.store.getValues().toArray();
    grant(rows.filter(row => row.level === toNumber(level)).map(({ code }) => [EntityType.Rune, code, 1]));
  },
  allNStartHero([star]) {
    const rows = HeroTable.store.getValues().toArray();
    const heroes = rows.filter(({ initStar, auxFlag }) => initStar === toNumber(star) && !auxFlag);
    grant(heroes.map(({ code }) => [EntityType.Hero, code, 1]));
  },
  $diamond: () => grant([[EntityType.Currency, CurrencyType.Diamond, MUCH]]),
  $gold: () => grant([[EntityType.Currency, CurrencyType.Gold, MUCH]]),
  /** A thousand of one, or a hundred of everything. */
  $item9999([code]) {
    if (code) {
      grant([[EntityType.Item, toNumber(code), 1000]]);
      return;
    }
    const rows = ItemTable.store
      .getValues()
      .toArray()
      .filter(({ gmGrant }) => gmGrant);
    const things = rows.map(({ id }): Thing => [EntityType.Item, id, 100]);
    for (let i = 0; i < things.length; i += CHUNK) grant(things.slice(i, i + CHUNK));
  },
  /** A hero who joins the team if there is room. */
  addKind() {
    GmProxy.Ins.sendGmCommand('addHeroItem', { code: FIRST_HERO, num: 1 }, ({ reward }) => {
      const uuid = reward?.heros?.[0]?.uuid;
      if (uuid && HeroModule.Ins.firstFreePos) HeroProxy.Ins.putOn({ uuid });
    });
  },

  // ---------------------------------------------------------------- what only the server can do, worked out here

  /** To the hero in that place: [[attribute, value], …]. */
  addAttr([place, pairs]) {
    const pos = toNumber(place);
    const attributes = Object.fromEntries(readJson<[number, number][]>(pairs || '[]', 'Attributes') ?? []);
    if (pos) GmProxy.Ins.sendAddAttr({ pos, attributes });
  },
  /** Goes on with the server a day later. */
  serverCrossDay: () => GmProxy.Ins.sendGmCommand('serverCrossDay'),

  // ---------------------------------------------------------------- switches and views

  testoffline: () => NetSession.Ins.fail(),
  setSpeed([factor]) {
    engine.timeScale = toNumber(factor) || 1;
  },
  skipBattle() {
    MainStateMgr.Ins.battleSkipAllowed = true;
  },
  openActivityView([id]) {
    if (toNumber(id)) ActModule.Ins.openAct(toNumber(id));
    else toast.show('请输入活动ID');
  },
  storyTest: ([id]) => StoryMgr.Ins.playStory(toNumber(id)),
  addFriend: ([id]) => FriendProxy.Ins.applyFriend({ friendId: toNumber(id) }),
  $openView([name = '']) {
    try {
      if (!UIMgr.Ins.open(name, ViewLayerType.Window)) throw new Error(`There is no view ${name}`);
    } catch {
      toast.show('打开页面异常！');
    }
  },
};
