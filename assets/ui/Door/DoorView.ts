import { component, image } from "#kit/layout/layout.ts";

/** A door with two wings. They close over the screen and open again; otherwise they stand beside it. */
export const DoorView = component({
  size: [640, 1136],
  clipped: true,
  children: {
    left: image("Door/left", [-330, 0, 330, 1136], { stick: "height" }),
    right: image("Door/right", [640, 0, 330, 1136], { stick: "height" }),
    seal: image("Door/seal", [220, 468, 200, 200], { pivot: [0.5, 0.5], alpha: 0, stick: "middle" }),
  },
  transitions: {
    close: [
      { child: "left", for: 380, to: { x: 325 }, ease: "bounceOut" },
      { child: "right", for: 380, to: { x: -325 }, ease: "bounceOut" },
      {
        child: "seal",
        at: 300,
        for: 260,
        from: { scale: 1.8, alpha: 0 },
        to: { scale: 1, alpha: 1 },
        ease: "backOut",
      },
    ],
    open: [
      { child: "seal", for: 180, from: { scale: 1, alpha: 1 }, to: { scale: 0.6, alpha: 0 } },
      { child: "left", at: 100, for: 420, from: { x: 325 }, to: { x: 0 }, ease: "cubicIn" },
      { child: "right", at: 100, for: 420, from: { x: -325 }, to: { x: 0 }, ease: "cubicIn" },
    ],
  },
});
