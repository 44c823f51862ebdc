// What another installation may want different: addresses, keys, and the names that the asset server knows too.

/** Folders of the asset server. `game` and `activity` are bundles, the others stand inside them. */
export const assetFolders = {
  game: 'res/',
  activity: 'activity/',

  prefab: 'prefab/',
  ui: 'ui/',
  common: 'common/',
  config: 'config/',
  data: 'data/',
  font: 'fonts/',
  skill: 'skills/',
  bgm: 'bgm/',
  sound: 'sound/',
  shader: 'shader/',
  flowingLight: 'flowing_light/',
  effect: 'effect/',
  spine: 'spine/',
  functionIcon: 'icon/',
  activityArt: 'ext/',

  /** Outside the bundles, as are all of `remoteFolders`. */
  icon: 'shuzhi/',
  model: 'model/',
} as const;

/** A path that begins with one of them is a single file outside the bundles. */
export const remoteFolders = [
  assetFolders.icon,
  assetFolders.model,
  'ext_ui/',
  'ext_bg/',
  'ext_icon/',
  'ext_effect/',
  'ext_model/',
  'ext_story/',
] as const;

/** Where those files lie on the server, and the list that gives their versioned names. */
export const remoteFiles = { folder: 'ext-res', index: 'ext-res.json' } as const;

/** Secrets that sign requests to the game servers and to the web services, which know them too. Never log them. */
export const signing = { session: 'test', web: 'test' } as const;
