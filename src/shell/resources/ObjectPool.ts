import { type Classes, findClass } from "#declarations/classes.ts";

type Named<Name extends string> = Name extends keyof Classes
  ? Classes[Name] extends { prototype: infer Instance }
    ? Instance
    : never
  : Record<string, any>;

interface Pooled extends Record<string, any> {
  /** The name of the class in whose list the object is kept. */
  ObjectPoolKey?: string;
  extraKey?: unknown;
}

/**
 * Keeps unused objects by the registered name of their class, so that they can be used again. Whoever takes one has to
 * set it up again. Instances of `ObjectPool` are pools of their own.
 */
export class ObjectPool<Item = any> {
  private static readonly _content = new Map<string, Pooled[]>();

  /** The object returned last, or a new one made with the arguments. */
  static pop<const Name extends string>(className: Name, ...args: unknown[]): Named<Name> {
    const idle = this.listOf(className);
    return (idle.pop() ?? make(className, args)) as Named<Name>;
  }

  /** An object that was made with the same key, or a new one made with it. */
  static popWithExtraKey<const Name extends string>(className: Name, key: unknown): Named<Name> {
    const idle = this.listOf(className);
    const index = idle.findIndex(({ extraKey }) => extraKey === key);
    const found =
      index < 0 ? Object.assign(make(className, [key]), { extraKey: key }) : idle.splice(index, 1)[0];
    return found as Named<Name>;
  }

  /** Returns an object to the pool from which it came. */
  static push(object: object | null | undefined): boolean {
    const idle = this._content.get((object as Pooled | undefined)?.ObjectPoolKey ?? "");
    if (!idle || idle.includes(object!)) return false;
    idle.push(object!);
    return true;
  }

  static clear(): void {
    this._content.clear();
  }

  /** Drops the unused objects of a class. If `method` is given, it is called on each of them first. */
  static clearClass(className: string, method?: string): void {
    const idle = this._content.get(className) ?? [];
    while (idle.length) {
      const object = idle.pop()!;
      if (method) object[method]();
    }
    this._content.delete(className);
  }

  /** Calls the method of that name on every idle object of a class. */
  static dealFunc(className: string, method: string): void {
    for (const object of this._content.get(className) ?? []) object[method]();
  }

  static getObjectsByKey(className: string): object[] | undefined {
    return this._content.get(className);
  }

  private static listOf(className: string): Pooled[] {
    let idle = this._content.get(className);
    if (!idle) this._content.set(className, (idle = []));
    return idle;
  }

  private readonly _objs: Item[] = [];

  pushObj(object: Item): void {
    this._objs.push(object);
  }

  popObj(): Item | null {
    return this._objs.pop() ?? null;
  }

  clear(): void {
    this._objs.length = 0;
  }
}

function make(className: string, args: unknown[]): Pooled {
  const type = findClass(className) as (new (...args: unknown[]) => Pooled) | undefined;
  if (!type) throw new Error(`No class is registered as "${className}"`);
  return Object.assign(new type(...args), { ObjectPoolKey: className });
}
