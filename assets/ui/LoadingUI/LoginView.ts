import { button, component, image, input, text } from "#kit/layout/layout.ts";

/** Below the title: the account of a player who comes by the plain page. */
export const LoginView = component({
  size: [640, 1136],
  children: {
    panel: image("common/panel", [60, 864, 520, 240], { stick: "bottom" }),
    account: text([90, 892, 70, 64], {
      text: "账号",
      size: 24,
      bold: true,
      valign: "middle",
      stick: "bottom",
    }),
    hollow: image("common/hollow", [164, 892, 386, 64], { stick: "bottom" }),
    txtInput: input([182, 892, 350, 64], {
      size: 26,
      hint: "请输入账号",
      maxLength: 24,
      valign: "middle",
      stick: "bottom",
    }),
    btnLogin: button("common/GoldButton", [90, 982, 460, 88], { title: "进入游戏", stick: "bottom" }),
    btnServer: button("common/BlueButton", [90, 800, 160, 56], { title: "选服", stick: "bottom" }),
    labServer: text([266, 800, 284, 56], { size: 22, valign: "middle", stick: "bottom" }),
  },
});
