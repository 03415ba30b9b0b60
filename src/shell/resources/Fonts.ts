import { hasPage } from "#engine/node.ts";
import { log } from "#shell/util/log.ts";

/** A messaging app loads fonts for its mini-games and chooses the name of the font family. */
interface MiniGame {
  loadFont?(path: string): string | null | undefined;
}
const surroundings = globalThis as { wx?: MiniGame; qq?: MiniGame };

const attempts = 5;

interface FontCallbacks {
  callbackSucceed?(family: string | undefined): void;
  callbackFailure?(name: string): void;
}

/** Loads font files in whatever environment the game runs. */
export const Fonts = {
  /** The names of the fonts that have been loaded. */
  fontArray: [] as string[],

  /** The same with a record of callbacks. */
  loadFont(name: string, url: string, callbacks: FontCallbacks, thisObj?: unknown): void {
    this.loadFontAsync(name, url).then(
      (family) => callbacks.callbackSucceed?.call(thisObj, family),
      () => callbacks.callbackFailure?.call(thisObj, name),
    );
  },

  /** Returns the font family to use. Fails if the file cannot be loaded in five attempts. */
  async loadFontAsync(name: string, url: string): Promise<string | undefined> {
    if (this.fontArray.includes(name)) return name;
    for (let attempt = 1; ; attempt++) {
      try {
        const family = await load(name, url);
        this.fontArray.push(name);
        return family;
      } catch (reason) {
        log(`The font "${name}" did not load (attempt ${attempt}):`, reason);
        // In this app the game goes on with the device's own font.
        if (surroundings.qq?.loadFont) return undefined;
        if (attempt === attempts) throw new Error(`The font "${name}" cannot be loaded`, { cause: reason });
      }
    }
  },
};

async function load(name: string, url: string): Promise<string> {
  const miniGame = surroundings.wx?.loadFont ? surroundings.wx : surroundings.qq;
  if (miniGame?.loadFont) {
    const family = miniGame.loadFont(url.replace(/^\./, ""));
    if (!family) throw new Error(`"${url}" was refused`);
    return family;
  }
  if (!hasPage || [...document.fonts].some(({ family }) => family === name)) return name;
  const face = new FontFace(name, `url(${JSON.stringify(url)})`, { weight: "600" });
  document.fonts.add(await face.load());
  return name;
}
