import "./node.ts";

/** The one door to the drawing library, so that it also loads where there is no page. */
export * from "pixi.js";
// Of the parts that the library would fetch by itself when it begins to draw, the game uses this one.
import "pixi.js/filters";
