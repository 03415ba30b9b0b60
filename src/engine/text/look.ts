import { parseColor } from "./markup.ts";

interface Looking<Look> {
  readonly look: Look;
}

/**
 * Adds a property to a class for each value of its look. `changed` is called for every new value. A colour may be set
 * as "#rrggbb"; it is read as a number.
 */
export function defineLook<Look extends object, Shown extends Looking<Look>>(
  prototype: Shown,
  plainLook: Look,
  changed: (shown: Shown, name: string) => void,
): void {
  for (const name of Object.keys(plainLook) as (keyof Look & string)[]) {
    Object.defineProperty(prototype, name, {
      get(this: Shown) {
        return this.look[name];
      },
      set(this: Shown, value: unknown) {
        const next = (
          typeof value === "string" && value.startsWith("#") ? parseColor(value) : value
        ) as Look[typeof name];
        if (next === undefined || next === this.look[name]) return;
        this.look[name] = next;
        changed(this, name);
      },
    });
  }
}
