import { button, component, image, input, text } from "#kit/layout/layout.ts";

/** The login of players who open the game on its plain web page. It stands below the title. */
export const LoginView = component({
  size: [640, 1136],
  children: {
    panel: image("common/panel", [60, 858, 520, 208], { stick: "bottom" }),
    account: text([90, 878, 70, 60], {
      text: "账号",
      size: "heading",
      bold: true,
      valign: "middle",
      stick: "bottom",
    }),
    hollow: image("common/hollow", [164, 878, 386, 60], { stick: "bottom" }),
    txtInput: input([182, 878, 350, 60], {
      size: "button",
      hint: "请输入账号",
      maxLength: 24,
      valign: "middle",
      stick: "bottom",
    }),
    btnLogin: button("common/GoldButton", [90, 954, 460, 84], { title: "进入游戏", stick: "bottom" }),
    btnServer: button("common/BlueButton", [90, 800, 160, 56], { title: "选服", stick: "bottom" }),
    labServer: text([266, 800, 284, 56], { size: "name", valign: "middle", stick: "bottom" }),
  },
});
