/**
 * Classes that are found by name: screens, services, list renders, components, and everything that lower layers need
 * from higher ones without importing it. A module adds its class with `register`. If others use the name, the module
 * also declares it in `Classes`, so that the compiler reports unknown names and members.
 */
export interface Classes {}

// oxlint-disable-next-line typescript/no-explicit-any
export type AnyClass = abstract new (...args: any[]) => object;

const byName = new Map<string, AnyClass>();

export function register(name: string, type: AnyClass): void {
  byName.set(name, type);
}

/** The class with a declared name. If it was never registered, that is a programming error. */
export function classNamed<Name extends keyof Classes>(name: Name): Classes[Name] {
  const type = classIfLoaded(name);
  if (!type) throw new Error(`No class is registered as "${name}"`);
  return type;
}

/** The same, but undefined in a game without the class's feature. */
export function classIfLoaded<Name extends keyof Classes>(name: Name): Classes[Name] | undefined {
  return byName.get(name) as Classes[Name] | undefined;
}

/** The class for a name from a table or a layout, or undefined. It finds only registered classes. */
export function findClass(name: string): AnyClass | undefined {
  return byName.get(name);
}
