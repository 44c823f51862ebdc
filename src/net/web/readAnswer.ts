/** Of a web service. Undefined when there is none, or none that one could work with. */
export function readAnswer<T extends object>(text: string | undefined): T | undefined {
  try {
    const answer = text ? JSON.parse(text) : undefined;
    return typeof answer === 'object' ? (answer ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}
