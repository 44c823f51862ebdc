import { Graphics } from '../../components/Graphics';
import { Label } from '../../components/Label';
import { Mask } from '../../components/Mask';
import { ParticleSystem } from '../../components/ParticleSystem';
import { Skeleton } from '../../components/Skeleton';
import { Sprite } from '../../components/Sprite';
import { registerPainter } from '../paint';
import { GraphicsDrawing } from './GraphicsDrawing';
import { LabelDrawing } from './LabelDrawing';
import { ParticleDrawing } from './ParticleDrawing';
import { SkeletonDrawing } from './SkeletonDrawing';
import { SpriteDrawing } from './SpriteDrawing';

registerPainter(Sprite, sprite => new SpriteDrawing(sprite));
registerPainter(Label, label => new LabelDrawing(label));
registerPainter(Graphics, graphics => new GraphicsDrawing(graphics, () => graphics.commands));
registerPainter(Mask, mask => new GraphicsDrawing(mask, () => mask.shape));
registerPainter(Skeleton, skeleton => new SkeletonDrawing(skeleton));
registerPainter(ParticleSystem, particles => new ParticleDrawing(particles));
