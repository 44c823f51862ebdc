import { comp, type Fields, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { HeroSpine } from './HeroSpine';

/** For prefabs that show heroes: `heroModel('hero', { at: [0, -120], scale: 1.4 })`. They stand on the node's place. */
export const heroModel = (name: string, props: NodeProps = {}, fields: Fields<HeroSpine> = {}): PrefabNode =>
  node(name, props, comp(SpineModelComponent), comp(HeroSpine, fields));
