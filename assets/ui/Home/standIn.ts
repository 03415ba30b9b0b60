import { component, image, text } from "#kit/layout/layout.ts";

// Temporary: stands where the home screen and its bars will be, to see that the game has been entered.

export const HomeView = component({
  size: [640, 1136],
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    nameTxt: text([40, 440, 560, 60], { size: 40, bold: true, color: "#ffd36a", align: "center" }),
    stateTxt: text([40, 520, 560, 40], { size: 24, align: "center" }),
    noteTxt: text([40, 620, 560, 40], { text: "主城建设中", size: 22, color: "#9fb4d6", align: "center" }),
  },
});

export const TopView = component({ size: [640, 10], passive: true, children: {} });
export const DownView = component({ size: [640, 10], passive: true, children: {} });
