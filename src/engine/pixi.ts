import "./node.ts";

/** All imports of the drawing library go through this module, so that it also loads where there is no page. */
export * from "pixi.js";
// The library would load its optional parts by itself when it starts to draw. The game needs only this one.
import "pixi.js/filters";
