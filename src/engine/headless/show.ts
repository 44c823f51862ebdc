import { Prefab } from '../assets/Prefab';
import type { Component } from '../Component';
import { engine } from '../Engine';
import { instantiate } from '../instantiate';
import type { PrefabNode } from '../prefab';
import type { AnyClass } from '../registry';

/** Puts it on the screen. Gives the component of its uppermost node. */
export function show<C extends Component>(prefab: PrefabNode, type: AnyClass<C>): C {
  const root = instantiate(new Prefab(prefab));
  engine.root.addChild(root);
  return root.getComponent(type)!;
}
