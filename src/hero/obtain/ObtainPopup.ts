import { RegisterClass } from '../../core/base/RegisterClass';
import { basicAttrs } from '../../data/AttrId';
import { HeroJobInfo } from '../../data/HeroClass';
import { QualityBadge, QualityNameColor } from '../../data/Quality';
import { SoundName } from '../../data/SoundName';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { sampleArgs } from '../../ui/view/samples';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { ObtainWindow } from './ObtainWindow';

/** Presents a hero that the player has got. */
@RegisterClass('ObtainPopup')
export class ObtainPopup extends ObtainWindow<{ code: number }> {
  protected override leapsAtOnce = true;
  private readonly badge = this.c('badge', GameSprite);
  private readonly classIcon = this.c('classIcon', GameSprite);

  override onOpen(): void {
    AudioMgr.Ins.playSound(SoundName.ResultPop);
    const row = HeroTable.get(this.args.code);
    if (!row) {
      this.showNobody();
      return;
    }
    const { code, rarity, heroClass, quality, baseAttrs = [] } = row;
    const tier = this.tierOf(rarity);
    this.badge.source = QualityBadge[tier]!;
    this.classIcon.source = HeroJobInfo[heroClass]?.icon ?? '';
    this.model.code = code;
    this.celebrate({
      tier,
      name: HeroModule.Ins.displayName(row) ?? '',
      color: QualityNameColor[quality],
      attrs: baseAttrs.filter(([kind]) => basicAttrs.includes(kind)).map(([kind, value]) => ({ kind, value })),
    });
  }
}

sampleArgs(ObtainPopup, () => ({ code: 41000401 }));
