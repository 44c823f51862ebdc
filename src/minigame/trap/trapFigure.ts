import type { Node } from '../../engine/Node';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import { type SpinePlayer, SpineQualityType } from '../../ui/widgets/SpinePlayer';

/** Of heroes and monsters on the board. */
const SCALE = 0.6;

/** Stands and looks to the left, where the monsters come from. */
export function showFigure(spine: SpinePlayer, model: string): void {
  spine.spineQuality = SpineQualityType.LOW;
  spine.source = model;
  spine.node.setScale(-SCALE, SCALE);
  stand(spine);
}

export function stand(spine: SpinePlayer): void {
  spine.timeScale = 1;
  spine.play(ModelActionName.DJ, true);
}

/** `way` is above 0 to the right. */
export function faceTo(figure: Node, way: number): void {
  figure.scaleX = way >= 0 ? SCALE : -SCALE;
}
