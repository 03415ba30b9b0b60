import { hasPage } from "./node.ts";
import { ColorMatrixFilter, type Container, type Filter } from "./pixi.ts";

const make = {
  gray: () => {
    const filter = new ColorMatrixFilter();
    filter.desaturate();
    filter.brightness(0.72, true);
    return filter;
  },
  silhouette: () => {
    const filter = new ColorMatrixFilter();
    filter.matrix = [0, 0, 0, 0, 0.05, 0, 0, 0, 0, 0.08, 0, 0, 0, 0, 0.14, 0, 0, 0, 1, 0];
    return filter;
  },
};

const made = new Map<string, Filter>();

/** The game's few filters. All objects that need a filter share it. */
export const looks = {
  set(view: Container, look: keyof typeof make, on: boolean): void {
    if (!hasPage) return;
    let filter = made.get(look);
    if (!filter) {
      if (!on) return;
      made.set(look, (filter = make[look]()));
      // A sleeping window is drawn into a picture, but the viewport is still that of the page: what lies outside would
      // not be filtered.
      filter.clipToViewport = false;
    }
    const others = ((view.filters as readonly Filter[] | null) ?? []).filter((other) => other !== filter);
    const filters = on ? [...others, filter] : others;
    view.filters = filters.length ? filters : null!;
  },
};
