import { encodeUtf8 } from '../../core/codec/utf8';
import { Logger } from '../../core/log/Logger';

const CURVE = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };

const bytesOf = (base64: string) => Uint8Array.from(atob(base64), character => character.charCodeAt(0));

/** Runs a script whose first line, `//` and Base64, is the signature of the rest. Nothing else runs. */
export async function runSigned(text: string, key: string): Promise<void> {
  const [, signature, script] = /^\/\/([\w+/=]+)\n([\s\S]*)$/.exec(text) ?? [];
  const { subtle } = globalThis.crypto ?? {}; // missing on pages without https
  if (!key || !signature || !script || !subtle) return;
  try {
    const publicKey = await subtle.importKey('spki', bytesOf(key), CURVE, false, ['verify']);
    if (!(await subtle.verify(CURVE, publicKey, bytesOf(signature), new Uint8Array(encodeUtf8(script))))) {
      throw new Error('its signature is not the publisher’s');
    }
    // biome-ignore lint/security/noGlobalEval: the publisher has signed it
    globalThis.eval(script);
  } catch (error) {
    Logger.error('The versions’ script does not run:', error);
  }
}
