import { BattleResPath } from '../../battle/view/BattleResPath';
import { ResPath } from '../../core/res/ResPath';
import { Node } from '../../engine/Node';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { LaneStatus, TowerKind } from '../GuildWarConst';
import { type MapNodeVo, PlacedVo } from './PlacedVo';

export interface GuildWarFigureVo extends MapNodeVo {
  figureKind: TowerKind;
}

const colours = ['blue', 'red'] as const;
/** Height of a tower's light and flames above its foot. */
const EFFECT_Y = 60;
const effectScales = { [TowerKind.Normal]: 0.5, [TowerKind.Base]: 0.8 };

/** A tower on a lane, or a guild's castle. Whoever loses it sees it fall. */
export class GuildWarTowerFigure extends PlacedVo<GuildWarFigureVo> {
  private readonly skin: GameSprite;
  private readonly effect: SpinePlayer;

  constructor(parent: Node, vo: GuildWarFigureVo) {
    super(parent, vo);
    this.node.setAnchor(0.5, 0);
    this.skin = this.node.addComponent(GameSprite);
    const effect = new Node(`${vo.name}_eff`);
    effect.y = EFFECT_Y;
    effect.setScale(effectScales[vo.figureKind]);
    this.node.addChild(effect);
    this.effect = effect.addComponent(SpinePlayer);
  }

  protected override stop(): void {
    this.effect.setCompletionListener(undefined);
  }

  protected override enter(status: LaneStatus): void {
    if (status < LaneStatus.Settled || this.vo.isWin) this.stand();
    else if (status === LaneStatus.Settled) this.fall();
    else this.burn();
  }

  private stand(): void {
    this.showSkin();
    this.effect.source = ResPath.effectPath(`lamp_${colours[this.vo.team]}`);
    this.effect.play('idle', true);
  }

  private fall(): void {
    this.showSkin('_broken');
    this.effect.source = BattleResPath.spine('quake_brown/quake_brown');
    this.effect.playOnce('animation', () => this.changeState(LaneStatus.Over));
  }

  private burn(): void {
    this.showSkin('_broken');
    this.effect.source = BattleResPath.spine('flames_orange/flames_orange');
    this.effect.play('loop', true);
  }

  private showSkin(state = ''): void {
    const { figureKind, team } = this.vo;
    const kind = figureKind === TowerKind.Base ? 'castle' : 'tower';
    this.skin.source = ResPath.uiPath(`war/war_${kind}_${colours[team]}${state}`);
  }
}
