import { port } from '../engine/port';

/** Opens the testers' tools from their panel: digits from 1 to 3, tapped in their order. Never log it. */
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
