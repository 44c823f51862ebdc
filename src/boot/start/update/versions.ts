/** "202408201121" as manifests write it: "24.0820.1121". */
export const toShort = (stamp: string) => `${stamp.slice(2, 4)}.${stamp.slice(4, 8)}.${stamp.slice(8)}`;

/** Either form in 12 digits. */
export function toStamp(version: string): string {
  const digits = version.replaceAll('.', '');
  return digits.length <= 10 ? `20${digits}` : digits;
}
