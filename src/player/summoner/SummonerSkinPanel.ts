import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { type SummonerSkinRow, SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { sampleSkins } from '../../hero/skin/sampleSkins';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { SkinModule } from './SkinModule';
import { SkinProxy } from './SkinProxy';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerRankRules } from './SummonerRankRules';
import { WardrobePanel } from './WardrobePanel';

/** 时装: what the player's own figure can wear. */
@RegisterClass('SummonerSkinPanel')
export class SummonerSkinPanel extends WardrobePanel<SummonerSkinRow> {
  protected override readonly wornLook = { text: '已穿戴', color: BtnColor.GRAY };
  protected override readonly noAttrs = '未获得皮肤';
  /** There are more. */
  private readonly tips_1 = this.g('tips_1');

  protected override rows = () =>
    SummonerSkinTable.store
      .getValues()
      .toArray()
      .filter(({ shown }) => shown);
  protected override isOwned = (code: number) => SkinModule.Ins.hasSkin(code);
  protected override isWorn = (code: number) => SkinModule.Ins.isWorn(code);
  protected override isUsual = ({ defaultSkin }: SummonerSkinRow) => defaultSkin === 1;

  protected override onShow(): void {
    super.onShow();
    this.listen(SkinModule.Ins, SummonerModuleEventType.SkinListChanged, this.update);
    this.listen(SkinModule.Ins, SummonerModuleEventType.SkinChanged, this.update);
    this.listen(this.list, ListViewEnum.ScrollEnded, this.showMore);
    this.listen(this.list, ListViewEnum.CellsBuilt, this.showMore);
  }

  private showMore(): void {
    this.tips_1.active = this.list.endIndex < this.list.items.length;
  }

  protected override showChosen({ code }: SummonerSkinRow): void {
    this.figure.model = SummonerRankRules.summonerModelPath(code);
  }

  protected override buy(code: number): void {
    const present = () => UIMgr.Ins.open('FashionObtainPopup', ViewLayerType.Window, { id: code });
    SkinProxy.Ins.activateSkin({ id: code }, [present]);
  }

  protected override wear(code: number): void {
    SkinProxy.Ins.wearSkin({ uuid: SkinModule.Ins.getSkinUuid(code) ?? '' });
  }

  protected override onWorn(): void {
    toast.show('已经穿戴');
  }
}

sampleArgs(SummonerSkinPanel, () => {
  sampleSkins();
  return undefined;
});
