import "./node.ts";

/** The one door to the drawing library, so that it also loads where there is no page. */
export * from "pixi.js";
