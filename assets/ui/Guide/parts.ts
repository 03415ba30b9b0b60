import { button, buttonComponent, component, image, loader, text } from "#kit/layout/layout.ts";

export const SkipButton = buttonComponent({
  size: [100, 60],
  children: {
    plate: image("common/pill", [2, 8, 96, 44]),
    title: text([10, 8, 64, 43], {
      text: "跳过",
      size: "name",
      bold: true,
      color: "#dbe6fb",
      align: "center",
      valign: "middle",
    }),
    sign: image("common/next", [70, 20, 20, 20]),
  },
});

/** A tall picture. The tutorial moves it, so that the view pans over it. */
export const Panorama = component({
  size: [640, 2200],
  passive: true,
  children: { picture: loader([0, 0, 640, 2200], { url: "guidePanorama_jpg", sizing: "stretch" }) },
});

/** A video. It covers everything that the game draws, also this button. So the page adds a skip button of its own. */
export const VideoView = component({
  size: [640, 1136],
  children: { skipbtn: button("Guide/SkipButton", [526, 24, 100, 60]) },
});
