import { faults } from "#engine/errors.ts";

/** The value of a JSON text. A text that holds none is reported and counts as nothing. */
export function valueOf(text: string): any {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch (error) {
    faults.report(`The server sent a text that is no JSON: "${text.slice(0, 80)}"`, error);
    return null;
  }
}

/** The same for texts that hold an object; without one it is empty. */
export function objectOf(text: string): Record<string, any> {
  const value = valueOf(text);
  return value && typeof value === "object" ? value : {};
}
