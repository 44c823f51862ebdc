import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { SkinModule } from '../../player/summoner/SkinModule';
import { SkinProxy } from '../../player/summoner/SkinProxy';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModelTable } from '../HeroModelTable';
import { HeroSkinModule } from '../skin/HeroSkinModule';
import { HeroSkinProxy } from '../skin/HeroSkinProxy';
import { HeroSkinTable } from '../skin/HeroSkinTable';
import { type HandbookFace, type HandbookLine, HandbookState } from './HandbookLine';

interface Skin {
  code: number;
  quality: number;
  points: number;
  isOwned: boolean;
  isActivated: boolean;
}

function faceOf({ code, quality, points, isOwned, isActivated }: Skin): HandbookFace | undefined {
  const look = HeroModelTable.get(code);
  if (!look) return undefined;
  const ownState = isActivated ? HandbookState.actived : HandbookState.canActive;
  const state = isOwned ? ownState : HandbookState.locked;
  return { code, state, name: look.name, icon: look.avatar, quality, points };
}

export const heroSkinLine: HandbookLine = {
  faceOf(code) {
    const row = HeroSkinTable.get(code);
    const skins = HeroSkinModule.Ins;
    const isOwned = skins.getSkinByCode(code) !== undefined;
    return row && faceOf({ ...row, points: row.bookScore, isOwned, isActivated: skins.isActivated(code) });
  },
  activate: ({ code }, onDone) => HeroSkinProxy.Ins.activateBook({ id: code }, [code, onDone]),
  preview: ({ code }) => void UIMgr.Ins.open('HeroSkinAttrPopup', ViewLayerType.Window, { skinCode: code }),
};

/** 时装: what the player's own figure can wear. */
export const fashionLine: HandbookLine = {
  faceOf(code) {
    const row = SummonerSkinTable.get(code);
    const skins = SkinModule.Ins;
    const isOwned = skins.hasSkin(code);
    return row && faceOf({ ...row, points: row.collectExp, isOwned, isActivated: skins.isClaimed(code) });
  },
  activate: ({ code }, onDone) => SkinProxy.Ins.collectSkin({ id: code }, [code, onDone]),
  preview: ({ code }) => void UIMgr.Ins.open('FashionAttrPopup', ViewLayerType.Window, { skinCode: code }),
};
