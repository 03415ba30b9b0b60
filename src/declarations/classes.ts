/**
 * The classes that are found by name: screens, services, list renders, components and whatever has to be reached
 * against the direction of the imports. A module adds its class with `register`, and declares it in `Classes` when
 * others name it: both a name that is not declared and a member that is not there are told by the compiler.
 */
export interface Classes {}

// oxlint-disable-next-line typescript/no-explicit-any
export type AnyClass = abstract new (...args: any[]) => object;

const byName = new Map<string, AnyClass>();

export function register(name: string, type: AnyClass): void {
  byName.set(name, type);
}

/** The class that a typed name stands for. A name that nobody registered is a fault of the program. */
export function classNamed<Name extends keyof Classes>(name: Name): Classes[Name] {
  const type = classIfLoaded(name);
  if (!type) throw new Error(`No class is registered as "${name}"`);
  return type;
}

/** The same, or nothing in a game without its feature. */
export function classIfLoaded<Name extends keyof Classes>(name: Name): Classes[Name] | undefined {
  return byName.get(name) as Classes[Name] | undefined;
}

/** The class of a name that comes from a table or a layout, or nothing. Only registered classes are ever found. */
export function findClass(name: string): AnyClass | undefined {
  return byName.get(name);
}
