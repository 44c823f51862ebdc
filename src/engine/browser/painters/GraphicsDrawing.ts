import { Graphics as PixiGraphics } from 'pixi.js';
import type { DrawCommand } from '../../components/Graphics';
import type { RenderComponent } from '../../components/RenderComponent';
import type { Drawing } from '../paint';

/** Repeats recorded shapes; masks are drawn the same way. */
export class GraphicsDrawing implements Drawing {
  readonly view = new PixiGraphics();

  constructor(
    private readonly component: RenderComponent,
    private readonly commands: () => readonly DrawCommand[],
  ) {}

  update(): boolean {
    this.view.clear();
    for (const command of this.commands()) draw(this.view, command);
    return this.component.enabled;
  }

  destroy(): void {
    this.view.destroy();
  }
}

function draw(view: PixiGraphics, command: DrawCommand): void {
  switch (command.do) {
    case 'moveTo':
      view.moveTo(command.x, command.y);
      break;
    case 'lineTo':
      view.lineTo(command.x, command.y);
      break;
    case 'arc':
      view.arc(command.x, command.y, command.radius, command.from, command.to, command.to < command.from);
      break;
    case 'ellipse':
      view.ellipse(command.x, command.y, command.radiusX, command.radiusY);
      break;
    case 'rect':
      view.rect(command.x, command.y, command.width, command.height);
      break;
    case 'close':
      view.closePath();
      break;
    case 'fill':
      view.fill({ color: command.color.toNumber(), alpha: command.color.a / 255 });
      break;
    case 'stroke':
      view.stroke({ color: command.color.toNumber(), alpha: command.color.a / 255, width: command.width });
      break;
  }
}
