// The drawing library asks the navigator while it loads; Node.js 20 has none.
if (!("navigator" in globalThis)) {
  Object.defineProperty(globalThis, "navigator", {
    value: { userAgent: "", platform: "", maxTouchPoints: 0 },
    configurable: true,
  });
}

/** Whether there is a page to draw on. Without one everything runs but nothing is drawn or measured in pixels. */
export const hasPage = typeof document !== "undefined";
