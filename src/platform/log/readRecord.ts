/** An empty record when there is none, or a damaged one. */
export function readRecord(text: string | undefined): Record<string, unknown> {
  try {
    return { ...JSON.parse(text ?? '{}') };
  } catch {
    return {};
  }
}
