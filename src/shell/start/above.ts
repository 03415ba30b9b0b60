import { findClass } from "#declarations/classes.ts";

/**
 * A class of the layers above the shell, by its registered name. The caller says what it asks of the class. Whether it
 * is there is checked at the moment of use.
 */
export function above<Api>(name: string): Api {
  const type = findClass(name);
  if (!type) throw new Error(`"${name}" is not loaded`);
  return type as unknown as Api;
}
