import { ItemSubType } from '../../bag/item/ItemSubType';
import { ItemTable } from '../../bag/item/ItemTable';
import { defaultAvatar } from '../../core/res/avatar';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { AvatarTable } from '../../data/tables/AvatarTable';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { avatarHero } from '../../hero/growth/heroRules';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { HeroModule } from '../../hero/HeroModule';
import { HeroSkinModule } from '../../hero/skin/HeroSkinModule';
import { HeroSkinTable } from '../../hero/skin/HeroSkinTable';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Choice } from '../Choices';
import { HeadFrameModule } from '../frame/HeadFrameModule';
import { HeadFrameTable } from '../frame/HeadFrameTable';
import { RoleModule } from '../RoleModule';
import { SkinModule } from '../summoner/SkinModule';
import { canPay } from '../summoner/wares';

/** A picture for the player's head, or a frame around it. */
export interface HeadChoice extends Choice {
  kind: EntityType;
  /** What the server gets; skins are told by their picture alone. */
  code: number;
  /** The name of an icon: the head, or the frame. */
  picture: string;
  name: string;
  quality: number;
  /** Where it comes from; for frames see `HeadFrameTable`. */
  hint: string;
  isOwned: boolean;
  isUsed: boolean;
  /** The player doesn't have the frame and can pay for it. */
  canActivate?: boolean;
}

/** Behind all others. */
const SKIN_QUALITY = 999_999;

const rowsOf = <Row extends object>({ store }: { store: { getValues(): { toArray(): Row[] } } }) =>
  store.getValues().toArray();

/** What can be bought now comes first, then what the player has. Equal ones stay in the order of their sources. */
const inOrder = (choices: HeadChoice[]) =>
  choices.sort(
    (a, b) =>
      Number(b.canActivate ?? false) - Number(a.canActivate ?? false) ||
      Number(b.isOwned) - Number(a.isOwned) ||
      a.quality - b.quality,
  );

// ---------------------------------------------------------------- pictures

type Source = Omit<HeadChoice, 'key' | 'isUsed'>;

export function avatarChoices(): HeadChoice[] {
  const current = RoleModule.Ins.info?.avatar || defaultAvatar();
  const sources = [...heroAvatars(), ...skinAvatars(), ...itemAvatars()];
  return inOrder(
    sources.map(source => ({
      ...source,
      key: `${source.kind} ${source.picture}`,
      isUsed: source.kind !== EntityType.Item && source.picture === current,
    })),
  );
}

const heroAvatars = (): Source[] =>
  rowsOf(AvatarTable).flatMap(({ subType }) => {
    const hero = avatarHero(subType);
    const look = HeroModelTable.get(hero?.modelId ?? 0);
    if (!hero || !look) return [];
    const { code, quality, initStar } = hero;
    return {
      kind: EntityType.Hero,
      code: subType,
      picture: look.avatar,
      name: look.name,
      quality,
      hint: `该角色达到${initStar}星可激活`,
      isOwned: HeroModule.Ins.collection.has(code),
    };
  });

function skinAvatars(): Source[] {
  const source = (kind: EntityType, skin: number, isOwned: boolean): Source[] => {
    const look = HeroModelTable.get(skin);
    if (!look) return [];
    const { avatar: picture, name } = look;
    return [{ kind, code: 0, picture, name, quality: SKIN_QUALITY, hint: `解锁${name}皮肤可激活`, isOwned }];
  };
  return [
    ...rowsOf(SummonerSkinTable).flatMap(({ code, shown }) =>
      shown ? source(EntityType.SummonerSkin, code, SkinModule.Ins.hasSkin(code)) : [],
    ),
    ...rowsOf(HeroSkinTable).flatMap(({ code, isShow }) =>
      isShow ? source(EntityType.HeroSkin, code, HeroSkinModule.Ins.getSkinByCode(code) !== undefined) : [],
    ),
  ];
}

const itemAvatars = (): Source[] =>
  rowsOf(ItemTable)
    .filter(({ kind }) => kind === ItemSubType.AvatarItem)
    .map(({ id: code, name, icon, quality, desc: hint }) => {
      const isOwned = (EntityFactory.Ins.createByType(EntityType.Item, code)?.hasNum ?? 0) > 0;
      return { kind: EntityType.Item, code, picture: ResPath.iconPath(icon), name, quality, hint, isOwned };
    });

// ---------------------------------------------------------------- frames

export const wornFrame = (): number => Number(RoleModule.Ins.info?.frame) || 0;

export const frameChoices = (): HeadChoice[] =>
  inOrder(
    rowsOf(HeadFrameTable).map(row => {
      const { code, quality, frameName: name, framePic: picture } = row;
      const isOwned = HeadFrameModule.Ins.getFrame(code) !== undefined;
      return {
        key: code,
        kind: EntityType.HeadFrame,
        code,
        picture,
        name,
        quality,
        hint: '',
        isOwned,
        isUsed: code === wornFrame(),
        canActivate: !isOwned && canPay(row),
      };
    }),
  );
