import { faults } from "#engine/errors.ts";

/** The value of a JSON text. Invalid JSON is reported and gives null. */
export function valueOf(text: string): any {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch (error) {
    faults.report(`The server sent a text that is no JSON: "${text.slice(0, 80)}"`, error);
    return null;
  }
}

/** The same for texts that contain an object. Without one, the result is an empty object. */
export function objectOf(text: string): Record<string, any> {
  const value = valueOf(text);
  return value && typeof value === "object" ? value : {};
}
