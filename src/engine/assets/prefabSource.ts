import type { PrefabNode } from '../prefab';

const prefabs = new Map<string, { file: string; data: PrefabNode }>();

/**
 * Enters the prefabs that stand beside their views, each under its file's name:
 *
 *     registerPrefabs(import.meta.glob('./**\/*.prefab.ts', { eager: true }))
 */
export function registerPrefabs(modules: Record<string, { default: PrefabNode }>): void {
  for (const [file, module] of Object.entries(modules)) {
    const name = nameOf(file).replace(/\.prefab\.\w+$/, '');
    if (!module.default) throw new Error(`${file} exports no prefab by default`);
    const known = prefabs.get(name);
    if (known && known.data !== module.default && !import.meta.hot) {
      throw new Error(`Two prefabs are called ${name}: ${known.file} and ${file}`);
    }
    prefabs.set(name, { file, data: module.default });
  }
}

/** The folders before the name don't matter: "prefab/mail/MailBoxView" is MailBoxView. */
export function prefabData(path: string): PrefabNode | undefined {
  return prefabs.get(nameOf(path))?.data;
}

const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);
