import { readFileSync } from 'node:fs';

/** The world's stories. */
export const storyFile = { 'data/guide.json': readFileSync('world/assets/files/res/data/guide.json', 'utf8') };
