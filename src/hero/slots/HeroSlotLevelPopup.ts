import { RegisterClass } from '../../core/base/RegisterClass';
import { basicAttrs } from '../../data/AttrId';
import { SoundName } from '../../data/SoundName';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { sampleArgs } from '../../ui/view/samples';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';

interface SlotLevel {
  oldHero: Hero;
  newHero: Hero;
}

/** What a slot has made of the hero in it. */
@RegisterClass('HeroSlotLevelPopup')
export class HeroSlotLevelPopup extends HeroSuccessPopup<SlotLevel> {
  override onOpen(args: SlotLevel): void {
    super.onOpen(args);
    const { oldHero, newHero } = args;
    AudioMgr.Ins.playSound(SoundName.HeroLevelUp);
    this.showHero(newHero);
    this.stars.node.active = false;
    this.showRows([
      { name: '等级：', leftAttr: oldHero.level, rightAttr: newHero.level },
      ...basicAttrs.map(id => ({
        name: `${EntityConfigUtil.attrName(id)}：`,
        leftAttr: EntityConfigUtil.attrValue(id, oldHero.attrs?.getByKey(id)),
        leftSuffix: EntityConfigUtil.attrSuffix(id),
        rightAttr: EntityConfigUtil.attrValue(id, newHero.attrs?.getByKey(id)),
        rightSuffix: EntityConfigUtil.attrSuffix(id),
        useNumFormat: true,
      })),
    ]);
  }
}

sampleArgs(HeroSlotLevelPopup, () => {
  const hero = { code: 41000109, uuid: 'sample' };
  return {
    oldHero: ProtoCodec.create(Hero, { ...hero, level: 1, attrs: { 1: 10800, 2: 60800, 3: 3600, 4: 11000 } }),
    newHero: ProtoCodec.create(Hero, { ...hero, level: 41, attrs: { 1: 54000, 2: 304000, 3: 18000, 4: 13000 } }),
  };
});
