import { BufferAsset } from './BufferAsset';

/** A video as it was sent; its player decodes it. */
export class VideoClip extends BufferAsset {}
