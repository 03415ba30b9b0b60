/*
 * Lays out full-screen overlays for waiting and for a lost connection, all kept at the middle of a
 * tall or short screen. Three of them turn a ring through the shared transition; the error one has
 * a still sign instead.
 */
import { component, image, text } from "#kit/layout/layout.ts";
import type { TypeSize } from "#kit/layout/type.ts";

/** Covers the game while it waits for the server. */

const ring = image("LoadingUI/ring", [272, 500, 96, 96], { pivot: [0.5, 0.5], stick: "middle" });
/**
 * Finds its target by name, so each user needs a child called `ring`. The ring's pivot is its
 * centre; otherwise it would swing around a corner.
 */
const turning = [{ child: "ring", for: 1100, to: { rotation: 360 }, ease: "linear" }] as const;

const plate = image("common/panel", [80, 440, 480, 260], { stick: "middle" });

/**
 * Only texts of size "button" are bold, so the default line stands out from a "label" hint below
 * it.
 */
const line = (y: number, words: string, size: TypeSize = "button", color = "#eaf1ff") =>
  text([100, y, 440, 44], {
    text: words,
    size,
    color,
    bold: size === "button",
    align: "center",
    valign: "middle",
    stick: "middle",
  });

export const SmallLoadingUI = component({
  size: [640, 1136],
  children: { ring },
  transitions: { t0: turning },
});

export const WindowLoadingUI = component({
  size: [640, 1136],
  children: { ring, words: line(604, "加载中…", "heading") },
  transitions: { t0: turning },
});

export const NetReconnectUI = component({
  size: [640, 1136],
  children: {
    plate,
    ring: image("LoadingUI/ring", [272, 466, 96, 96], { pivot: [0.5, 0.5], stick: "middle" }),
    words: line(578, "连接已断开"),
    hint: line(624, "正在重新连接，请稍候…", "label", "#9fb4d6"),
  },
  transitions: { t0: turning },
});

export const NetErrorUI = component({
  size: [640, 1136],
  children: {
    plate,
    sign: image("LoadingUI/offline", [272, 462, 96, 96], { stick: "middle" }),
    words: line(572, "网络连接失败"),
    hint: line(620, "请检查网络后，点击屏幕重试", "label", "#9fb4d6"),
  },
});
