import { port } from '../engine/port';

// What another installation may want different: addresses, keys, and the names that the asset server knows too.

/** Folders of the asset server. `game` and `activity` are bundles, the others stand inside them. */
export const assetFolders = {
  game: 'res/',
  activity: 'activity/',

  prefab: 'prefab/',
  ui: 'ui/',
  common: 'ui/common/',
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
  battle: 'battle/',

  /** Outside the bundles, as are all of `remoteFolders`. */
  icon: 'shuzhi/',
  model: 'model/',
  remoteModel: 'ext_model/',
} as const;

/** A path that begins with one of them is a single file outside the bundles. */
export const remoteFolders = [
  assetFolders.icon,
  assetFolders.model,
  'ext_ui/',
  'ext_bg/',
  'ext_icon/',
  'ext_effect/',
  assetFolders.remoteModel,
  'ext_story/',
] as const;

/** Where those files lie on the server, and the list that gives their versioned names. */
export const remoteFiles = { folder: 'ext-res', index: 'ext-res.json' } as const;

/** Secrets that sign requests to the game servers and to the web services, which know them too. Never log them. */
export const signing = { session: 'test', web: 'test' } as const;

/** What a release build knows: it puts its own texts in place of those between "##". */
export const build = port({
  /** Year to minute in 12 digits: "202408201121". */
  stamp: '##ver##',
  /** Where the bundles lie when it is not the page's own server. */
  remoteServer: '##remoteServerAddress##',
  /** Files on that server. */
  resTable: '##resjson##',
  stringTable: '##extJsUrl##',
});

/** The web service that everything else is asked of. Without a host it is the page's own. */
export const centre = {
  url: '/centre/api',
  /** For builds that are made for players abroad. */
  foreignUrl: '/centre/api',
  /** The configuration is asked for at the same address with another ending. */
  endpoint: '/api',
  configEndpoint: '/config',
  /** Checks what players write. */
  textEndpoint: '/text',
};

/** How a request is marked whose query or body is scrambled. */
export const packedRequests = { query: '_k_', body: '_p_=1' } as const;

/**
 * A link into the game may name a channel and an account. The hosts that it names must be configured already, or stand
 * here. Undefined: only where the host app has no login of its own.
 */
export const linkLogin = port({ isAllowed: undefined as boolean | undefined, hosts: [] as string[] });

/** What developers run beside the game. */
export const developerHosts = {
  centre: centre.url,
  /** Stands after the host that a developer has chosen on their device. */
  centreSuffix: '/centre/api',
  /** Assets that are being worked on: at this port of the page's host, or elsewhere for some hosts. */
  assetPort: 23757,
  assets: {} as Record<string, string>,
  /** They are there when this answers. The time follows. */
  assetProbe: 'ping?t=',
};

/** Plain values of the device's own storage, which start-up reads before there is a player. */
export const deviceKeys = {
  /** The version that a tester wants, of the scripts and of the configuration. */
  testVersion: '_test_ver_',
  testConfig: '_test_ver_ser_',
  homeBuild: '_force_china_',
  topInset: '__wgt_top__',
  developerCentre: '_dev_centre_',
  updatePaths: '_update_paths_',
} as const;

/** What newer resources of an installed app are called, on the device and in the addresses of their manifests. */
export const updateFiles = {
  manifest: '/update.json',
  packagedManifest: 'assets/update.json',
  release: 'formal/',
} as const;

/** The app's start script. It runs only if it has this SHA-256 digest, in hexadecimal digits. */
export const startScript = port({ url: '', digest: '' });

/** The game in WeChat. */
export const releaseAppId = '';

/**
 * What the game is called at the hosts that it runs in; empty where it isn't registered. Secrets belong into the build's
 * own copy of this file.
 */
export const hostApps = {
  wx: { offerId: '', payAppId: '', payPath: '' },
  oppo: { appId: '' },
  vivo: { appId: '', appSecret: '', notifyUrl: '' },
  my: { appId: '' },
  quick: { productCode: '', productKey: '' },
  tbsdk: { appId: '' },
  /** Classes of the installed app whose static methods the game calls. */
  native: { appId: '', bridgeClass: '', sdkClass: '' },
} as const;

/** Stands on the record of players for whom the whole tutorial is over. The game servers know it too. */
export const skipAllGuide = 999999;

/** Advert units by placement; the first one also serves tests. */
export const adUnits = { boost: '', hangupIncome: '', shopRefresh: '', advPath: '' } as const;

/** What the mail server takes in place of a mail's uuid, for all that the spirit servants have sent. */
export const allServantMails = 'FriendPet';

/** Opens the testers' panel from within the game: digits from 1 to 4, tapped in their order. Never log it. */
export const testerCode = '4412213';

/** Opens the testers' tools from that panel: digits from 1 to 3, tapped in their order. Never log it. */
export const toolsCode = '31223';

/** Where the asset server tells which versions of the game it has. The time follows the addresses. */
export const versionFiles = port({
  /** A script that sets the versions' globals. Its first line is a comment with its signature. */
  script: '/version.js?t=',
  /** The publisher's public key, an ECDSA one on P-256 as SPKI in Base64. Without it the script never runs. */
  scriptKey: '',
  /** JSON: their numbers. */
  list: '/versions.json?t=',
  /** The server when the assets are being worked on. */
  previewServer: '',
});

/** The host configuration that testers may choose besides that of their version. */
export const sharedConfig = '1';

/** Game servers that an installed app reaches under other names, at home and abroad. */
export const serverNames = {
  home: {} as Readonly<Record<string, string>>,
  foreign: {} as Readonly<Record<string, string>>,
};
