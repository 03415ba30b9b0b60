/** The page in which the kit is measured beside the bare drawing library, on the same work in the same run. */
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
  // Few pixels: without a graphics card, drawing them takes longer than everything that is measured.
  stage.renderer!.resize(8, 8);
}

const texture = () => packages.texture("common/redDot")!;
const nextFrame = () => new Promise(requestAnimationFrame);

/** Enough for a list to scroll past many of its items. */
const rounds = 300;

/**
 * What a frame takes, in milliseconds, counted over many: one alone is too short to be compared. The quickest of several
 * rows counts, because other programs took time away from the rest.
 */
function least(work: () => void, times = 8): number {
  const { gl } = stage.renderer!;
  const taken = Array.from({ length: times }, () => {
    // A pixel that is read waits until all drawing before it is done.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    const begin = performance.now();
    for (let round = 0; round < rounds; round++) work();
    return performance.now() - begin;
  });
  return Math.min(...taken) / rounds;
}

/** A frame in which every picture moves. */
export async function frame(): Promise<[ours: number, theirs: number]> {
  const renderer = stage.renderer!;
  const kit = stage.addChild(new Component());
  for (let index = 0; index < pictures; index++) kit.addChild(new Picture(texture()));
  for (let index = 0; index < texts; index++) {
    const text = kit.addChild(new TextField());
    text.setPosition(place(index).x, place(index).y);
    text.text = `英雄${index}`;
  }
  for (let wait = 0; wait < 5; wait++) await nextFrame();
  let step = 0;
  const ours = least(() => {
    step++;
    for (let index = 0; index < pictures; index++) {
      const { x, y } = place(index);
      kit.children[index].setPosition(x + (step % 9), y);
    }
    renderer.render(stage.view);
  });
  kit.dispose();

  const bare = new Container();
  for (let index = 0; index < pictures; index++) bare.addChild(new Sprite(texture()));
  for (let index = 0; index < texts; index++) {
    const text = bare.addChild(new Text({ text: `英雄${index}`, style: { fontSize: 26 } }));
    text.position.set(place(index).x, place(index).y);
  }
  renderer.render(bare);
  const theirs = least(() => {
    step++;
    for (let index = 0; index < pictures; index++) {
      const { x, y } = place(index);
      bare.children[index].position.set(x + (step % 9), y);
    }
    renderer.render(bare);
  });
  bare.destroy({ children: true });
  return [ours, theirs];
}

/** A frame of a list that scrolls, with 1,000 items and with 20. In both, what comes into sight has a new text. */
export async function list(): Promise<[ours: number, theirs: number]> {
  let shown = 1000;
  const measure = (count: number) => {
    const items = new List().setUp({ item: "common/GoldButton", gap: [0, 6] });
    items.setSize(640, 800);
    items.itemRenderer = (_, cell) => void Object.assign(cell, { title: `第${shown++}件` });
    items.data = Array.from({ length: count }, (_, index) => index);
    stage.addChild(items);
    let position = 0;
    let way = 7;
    const time = least(() => {
      const end = items.scrollPane!.maxY;
      if (position + way < 0 || position + way > end) way = -way;
      position += way;
      items.scrollPane!.scrollTo(0, position);
      stage.renderer!.render(stage.view);
    });
    items.dispose();
    return time;
  };
  // The first run pays for what both share.
  measure(20);
  return [measure(1000), measure(20)];
}

class BenchWindow extends GameWindow {
  constructor() {
    super("DialogFrame", "common", WindowOptionType.DIALOG);
  }
}
register("BenchWindow", BenchWindow);

/** Opens and closes a screen some times. */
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
