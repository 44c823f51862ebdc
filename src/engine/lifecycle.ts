import { Component, ComponentState } from './Component';
import type { Node } from './Node';
import { reportError } from './report';

/** The scene's root: what hangs below it is alive. */
let sceneRoot: Node | undefined;
let waitingToStart = new Set<Component>();
const updating = new Set<Component>();
const lateUpdating = new Set<Component>();
let destroyed: (Node | Component)[] = [];

export function setSceneRoot(node: Node): void {
  sceneRoot = node;
  refreshActive(node);
}

/** Brings a subtree in line after its parent or its `active` changed. */
export function refreshActive(node: Node): void {
  const alive = node.active && node.isValid && (node === sceneRoot || node.parent?._activeInHierarchy === true);
  if (alive !== node._activeInHierarchy) (alive ? activate : deactivate)(node);
}

/** All `onLoad` of the subtree come before the first `onEnable`. */
function activate(root: Node): void {
  const components: Component[] = [];
  const visit = (node: Node) => {
    node._activeInHierarchy = true;
    components.push(...node.components);
    for (const child of node.children) if (child.active && child.isValid) visit(child);
  };
  visit(root);
  for (const component of components) load(component);
  for (const component of components) refreshEnabled(component);
}

function deactivate(root: Node): void {
  const components: Component[] = [];
  const visit = (node: Node) => {
    if (!node._activeInHierarchy) return;
    node._activeInHierarchy = false;
    components.push(...node.components);
    node.children.forEach(visit);
  };
  visit(root);
  for (const component of components) refreshEnabled(component);
}

function load(component: Component): void {
  if (component._state !== ComponentState.New || !component.isValid || !component.node.activeInHierarchy) return;
  component._state = ComponentState.Loading;
  call(component, 'onLoad');
  component._state = ComponentState.Loaded;
}

/** Calls `onEnable` or `onDisable` when the component has become live or has ceased to be; never inside `onLoad`. */
export function refreshEnabled(component: Component): void {
  const live = component.isValid && component.enabled && component.node?.activeInHierarchy === true;
  if (live === component._live || component._state < ComponentState.Loaded) return;
  component._live = live;
  if (live) {
    if (component._state === ComponentState.Loaded) waitingToStart.add(component);
    if (component.update !== Component.prototype.update) updating.add(component);
    if (component.lateUpdate !== Component.prototype.lateUpdate) lateUpdating.add(component);
    call(component, 'onEnable');
  } else {
    waitingToStart.delete(component);
    updating.delete(component);
    lateUpdating.delete(component);
    call(component, 'onDisable');
  }
}

export function attach(node: Node, component: Component): void {
  (component as { node: Node }).node = node;
  node.componentList.push(component);
  if (!node.activeInHierarchy) return;
  load(component);
  refreshEnabled(component);
}

export function detach(component: Component): void {
  const list = component.node.componentList;
  list.splice(list.indexOf(component), 1);
  component.isValid = false;
  refreshEnabled(component);
  destroyed.push(component);
}

export function destroyLater(node: Node): void {
  destroyed.push(node);
}

// ------------------------------------------------------------------ the frame's steps

export function startComponents(): void {
  if (!waitingToStart.size) return;
  const waiting = waitingToStart;
  waitingToStart = new Set();
  for (const component of waiting) {
    if (!component._live || component._state !== ComponentState.Loaded) continue;
    component._state = ComponentState.Started;
    call(component, 'start');
  }
}

export function updateComponents(dt: number): void {
  updateAll(updating, 'update', dt);
}

export function lateUpdateComponents(dt: number): void {
  updateAll(lateUpdating, 'lateUpdate', dt);
}

/** Of a copy: one that leaves the tree and comes back meanwhile is not due again. */
function updateAll(components: ReadonlySet<Component>, hook: 'update' | 'lateUpdate', dt: number): void {
  if (!components.size) return;
  for (const component of [...components]) {
    if (!component._live || component._state !== ComponentState.Started) continue;
    try {
      component[hook](dt);
    } catch (error) {
      reportError(error, where(component, hook));
    }
  }
}

/** Frees what was destroyed, also what is destroyed meanwhile. */
export function freeDestroyed(): void {
  while (destroyed.length) {
    const batch = destroyed;
    destroyed = [];
    for (const item of batch) {
      if (item instanceof Component) end(item);
      else free(item);
    }
  }
}

/** `onDestroy` of the parent comes first: it may still take nodes out, into a pool for instance. */
function free(node: Node): void {
  node.isValid = false;
  for (const component of [...node.components]) {
    component.isValid = false;
    end(component);
  }
  for (const child of [...node.children]) if (child.parent === node) free(child);
  const { parent } = node;
  try {
    node.free();
  } catch (error) {
    reportError(error, `${parent?.path} child-removed`);
  }
}

function end(component: Component): void {
  component.unscheduleAll();
  if (component._state !== ComponentState.New) call(component, 'onDestroy');
  component._state = ComponentState.New;
}

type Hook = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

function call(component: Component, hook: Hook): void {
  try {
    component[hook]();
  } catch (error) {
    reportError(error, where(component, hook));
  }
}

const where = (component: Component, hook: string) => `${component.node.path} ${component.constructor.name}.${hook}`;
