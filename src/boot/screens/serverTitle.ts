import type { ServerEntry } from '../config/ServerEntry';

/** "青云(12服)"; a server without a name of its own is called after its group, or only by its number. */
export const serverTitle = ({ altName, area }: ServerEntry, group = ''): string =>
  altName ? `${altName}(${area}服)` : `${group}${area}服`;
