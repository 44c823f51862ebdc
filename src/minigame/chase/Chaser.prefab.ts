import { CircleCollider } from '../../engine/physics/CircleCollider';
import { RigidBody } from '../../engine/physics/RigidBody';
import { comp, node } from '../../engine/prefab';
import { picture } from '../../ui/prefabs/pictures';
import { ChaserAIComponent } from './ChaserAIComponent';

/** Its mass is about 1, on which its forces depend. */
export default node(
  'Chaser',
  { size: [50, 50] },
  picture('ui/chase/bee'),
  comp(RigidBody, { group: 'enemy', gravityScale: 0, fixedRotation: true, damping: 4 }),
  comp(CircleCollider, { radius: 25, density: 0.5 }),
  comp(ChaserAIComponent),
);
