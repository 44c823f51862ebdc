import { BagModule } from '../../bag/BagModule';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { HeroSkin } from '../../net/records/Hero';
import { SkinModule } from '../../player/summoner/SkinModule';
import { OwnedSkin } from '../../player/summoner/SkinMsg';
import { sampleHeroes } from '../sampleHeroes';
import { HeroSkinModule } from './HeroSkinModule';

/**
 * For the preview: 凌霄 ("401") has one of its skins and could have another, 紫霄 ("301") wears one, and the player's own
 * figure has two.
 */
export function sampleSkins(): void {
  sampleHeroes();
  BagModule.Ins.setAll([{ code: 30000031, num: 60 }]);
  const skins = [210401, 210301].map(code => ProtoCodec.create(HeroSkin, { uuid: `${code}`, code }));
  HeroSkinModule.Ins.setSkins(skins, true);
  SkinModule.Ins.addOwned([1001, 1002].map(code => ProtoCodec.create(OwnedSkin, { code })));
  SkinModule.Ins.setClaimed([1001]);
}
