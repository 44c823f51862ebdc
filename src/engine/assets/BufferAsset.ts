import { Asset } from './Asset';

export class BufferAsset extends Asset {
  constructor(public bytes: Uint8Array) {
    super();
  }
}
