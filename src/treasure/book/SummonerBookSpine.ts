import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import { type SpinePlayer, SpineQualityType, SpineReadyEvent } from '../../ui/widgets/SpinePlayer';
import { CelestialBookTable } from './bookTables';

/** The bone of a figure's shadow has one of these names. */
const shadows = ['yinying', 'yy', 'YY'] as const;

/** A celestial book beside the player's own figure: its light behind and before it, in which it throws no shadow. */
@RegisterClass('SummonerBookSpine')
export class SummonerBookSpine extends BaseComponent {
  @field behind!: SpinePlayer;
  @field before!: SpinePlayer;
  @field figure!: SpinePlayer;
  private _code = 0;

  /** In `CelestialBookTable`; 0 for none. */
  get code(): number {
    return this._code;
  }

  set code(code: number) {
    this._code = code;
    const { effectA, effectB } = CelestialBookTable.get(code) ?? {};
    showLight(this.behind, effectA);
    showLight(this.before, effectB);
    this.showShadow();
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.figure.node, SpineReadyEvent, this.showShadow);
  }

  private showShadow(): void {
    const bone = shadows.map(name => this.figure.bone(name)).find(Boolean);
    if (bone) bone.active = !this._code;
  }
}

function showLight(player: SpinePlayer, effect = ''): void {
  player.node.active = effect !== '';
  player.spineQuality = SpineQualityType.HIGH;
  player.source = effect && ResPath.modelPath(`${effect}/${effect}`);
  player.play(ModelActionName.DJ, true);
}
