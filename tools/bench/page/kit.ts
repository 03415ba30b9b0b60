/** The page for comparing the kit with the plain drawing library. Both do the same work in the same run. */
import { register } from "#declarations/classes.ts";
import { frames } from "#engine/frames.ts";
import { Picture } from "#engine/Picture.ts";
import { Container, Sprite, Text } from "#engine/pixi.ts";
import { resources } from "#engine/resources/resources.ts";
import { Stage } from "#engine/Stage.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Component } from "#kit/Component.ts";
import { List } from "#kit/List.ts";
import { packages } from "#kit/packages.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

const pictures = 600;
const texts = 120;
const stage = new Stage();
const place = (index: number) => ({ x: (index % 30) * 20, y: Math.floor(index / 30) * 50 });

async function start(): Promise<void> {
  await stage.show(document.body);
  resources.stage = stage;
  for (const name of ["preload", "config", "default"]) {
    await resources.loadManifest(`resource/${name}.res.json`, "resource/");
  }
  for (const name of ["common", "CommonPlus"]) {
    await resources.loadGroup(name);
    addPackage(name);
  }
  MyGame.inst.open(stage);
  MyGame.inst.fit(640, 1136);
  FairyGUI.start();
  // Only a few pixels: without a graphics card, drawing them would take longer than everything that is measured.
  stage.renderer!.resize(8, 8);
}

const texture = () => packages.texture("common/redDot")!;
const nextFrame = () => new Promise(requestAnimationFrame);

/** The number of frames in a row, enough for a list to scroll past many items, and the number of rows. */
const [length, rows] = [300, 10];
/**
 * How many frames are timed together. A single frame is too short to compare. With more frames, the script would have
 * to wait for the graphics process, which is slow here.
 */
const together = 20;

type Work = (frame: number) => void;

/**
 * How many milliseconds of script a frame of each work takes. Both are measured alternately, so that other load
 * affects them equally. Every row does the same work and only the fastest times count, so that interruptions by other
 * programs do not matter.
 */
function compare(ours: Work, theirs: Work): [ours: number, theirs: number] {
  const best = [ours, theirs].map(() => Array.from({ length: length / together }, () => Infinity));
  const { gl } = stage.renderer!;
  for (let row = 0; row < rows; row++) {
    // Going back to the beginning is not measured.
    for (const work of [ours, theirs]) work(0);
    for (let part = 0; part < length / together; part++) {
      for (const [index, work] of [ours, theirs].entries()) {
        // Reading a pixel waits until all previous drawing is finished.
        gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
        const begin = performance.now();
        for (let frame = part * together; frame < (part + 1) * together; frame++) work(frame);
        best[index]![part] = Math.min(best[index]![part]!, performance.now() - begin);
      }
    }
  }
  const [own, others] = best.map((parts) => parts.reduce((sum, time) => sum + time, 0) / length);
  return [own!, others!];
}

/** Measures a frame in which all pictures move. */
export async function frame(): Promise<[ours: number, theirs: number]> {
  const renderer = stage.renderer!;
  const kit = stage.addChild(new Component());
  for (let index = 0; index < pictures; index++) kit.addChild(new Picture(texture()));
  for (let index = 0; index < texts; index++) {
    const text = kit.addChild(new TextField());
    text.setPosition(place(index).x, place(index).y);
    text.text = `英雄${index}`;
  }
  const bare = new Container();
  for (let index = 0; index < pictures; index++) bare.addChild(new Sprite(texture()));
  for (let index = 0; index < texts; index++) {
    const text = bare.addChild(new Text({ text: `英雄${index}`, style: { fontSize: 26 } }));
    text.position.set(place(index).x, place(index).y);
  }
  for (let wait = 0; wait < 5; wait++) await nextFrame();
  const times = compare(
    (step) => {
      for (let index = 0; index < pictures; index++) {
        const { x, y } = place(index);
        kit.children[index].setPosition(x + (step % 9), y);
      }
      renderer.render(stage.view);
    },
    (step) => {
      for (let index = 0; index < pictures; index++) {
        const { x, y } = place(index);
        bare.children[index].position.set(x + (step % 9), y);
      }
      renderer.render(bare);
    },
  );
  kit.dispose();
  bare.destroy({ children: true });
  return times;
}

/** Compares a frame of a scrolling list with 1,000 items and with 20. In both lists, new items get a new text. */
export async function list(): Promise<[ours: number, theirs: number]> {
  let shown = 1000;
  const [long, short] = [1000, 20].map((count) => {
    const items = new List().setUp({ item: "common/GoldButton", gap: [0, 6] });
    items.setSize(640, 800);
    items.itemRenderer = (_, cell) => void Object.assign(cell, { title: `第${shown++}件` });
    items.data = Array.from({ length: count }, (_, index) => index);
    return stage.addChild(items);
  });
  const scroll = (items: List) => (step: number) => {
    const pane = items.scrollPane!;
    // Scrolls down to the end and back.
    pane.scrollTo(0, pane.maxY - Math.abs(((step * 7) % (2 * pane.maxY)) - pane.maxY));
    stage.renderer!.render(items.view);
  };
  const times = compare(scroll(long!), scroll(short!));
  long!.dispose();
  short!.dispose();
  return times;
}

class BenchWindow extends GameWindow {
  constructor() {
    super("DialogFrame", "common", WindowOptionType.DIALOG);
  }
}
register("BenchWindow", BenchWindow);

/** Opens and closes a screen several times. */
export async function openAndClose(times: number): Promise<void> {
  for (let round = 0; round < times; round++) {
    await new Promise<void>((opened) => FairyGUI.open("BenchWindow", [opened, null]));
    FairyGUI.close("BenchWindow");
    await nextFrame();
    await nextFrame();
  }
  frames.endOfFrame(() => {});
  await nextFrame();
}

Object.assign(window, { bench: { frame, list, openAndClose }, ready: start() });
