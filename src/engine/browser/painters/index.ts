import { BitmapFont } from '../../assets/Font';
import { Graphics } from '../../components/Graphics';
import { Label } from '../../components/Label';
import { Mask } from '../../components/Mask';
import { ParticleSystem } from '../../components/ParticleSystem';
import { Skeleton } from '../../components/Skeleton';
import { Sprite } from '../../components/Sprite';
import { registerPainter } from '../paint';
import { BitmapTextDrawing } from './BitmapTextDrawing';
import { GraphicsDrawing } from './GraphicsDrawing';
import { ParticleDrawing } from './ParticleDrawing';
import { SkeletonDrawing } from './SkeletonDrawing';
import { SpriteDrawing } from './SpriteDrawing';
import { TextDrawing } from './TextDrawing';

registerPainter(Sprite, sprite => new SpriteDrawing(sprite));
registerPainter(Label, label =>
  label.font instanceof BitmapFont ? new BitmapTextDrawing(label) : new TextDrawing(label),
);
registerPainter(Graphics, graphics => new GraphicsDrawing(graphics, () => graphics.commands));
registerPainter(Mask, mask => new GraphicsDrawing(mask, () => mask.shape));
registerPainter(Skeleton, skeleton => new SkeletonDrawing(skeleton));
registerPainter(ParticleSystem, particles => new ParticleDrawing(particles));
