import { button, component, part, text } from "#kit/layout/layout.ts";
import { type LoadingBar, scene } from "./pieces.ts";
import type { TypeSize } from "#kit/layout/type.ts";

const below = { stick: "bottom" } as const;

const word = (size: TypeSize, color = "#eaf1ff") =>
  ({ size, color, bold: true, outline: "#0b1220", align: "center", valign: "middle", ...below }) as const;

/** Shown when the player has cancelled the login of the phone app. */
export const AndroidLoginUI = component({
  size: [640, 1136],
  children: {
    ...scene,
    hintTxt: text([40, 866, 560, 44], { text: "登录后即可开始游戏", ...word("button") }),
    btnLogin: button("Preload/MainButton", [130, 930, 380, 88], { title: "登录游戏", ...below }),
  },
});

/** The background of everything that comes before the title screen. */
export const BackLoadingUI = component({ size: [640, 1136], children: scene });

/** Shown while the game downloads a new version of the app. */
export const HotLoadingUI = component({
  size: [640, 1136],
  children: {
    ...scene,
    descTxt: text([40, 934, 560, 44], { text: "正在检查新版本", ...word("heading") }),
    progress: part<typeof LoadingBar>("Preload/LoadingBar", [80, 988, 480, 26], below),
    verTxt: text([40, 1032, 560, 34], word("label", "#9fb4d6")),
  },
});
