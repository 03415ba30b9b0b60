import { readdirSync } from "node:fs";
import { resources } from "#assets/tables/netProtoConfig.ts";
import { FrameClip } from "#engine/FrameClip.ts";
import { frames } from "#engine/frames.ts";
import type { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { RedConsts } from "#services/redDots/RedConsts.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { onEnterGame } from "#shell/start/onEnterGame.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { root } from "#tools/paths.ts";
import { modulesOf } from "#tools/script/features.ts";
import { useGame } from "./useGame.ts";

/**
 * For tests without a browser: the whole client with all features, like a page of its own. Call `vi.resetModules()`
 * before importing it to get another page.
 */

/** The UI packages of all screens. They are not needed if the player stays in the city. */
export const allScreens = () => readdirSync(`${root}assets/ui`).filter((name) => !name.includes("."));

/**
 * Logs in to the server behind the global `WebSocket` and waits until the player is in the city. A new player gets a
 * role with the given name.
 */
export async function enterCity(account: string, role = "", screens = ["Home"]): Promise<void> {
  for (const kind of ["log", "info", "error"] as const) logger[kind] = () => {};
  packages.createClip = () => new FrameClip();
  await Promise.all(modulesOf("features").map((module) => import(/* @vite-ignore */ `${root}src/${module}`)));
  EventMgr.start();
  net.regDataUpdateEvent();
  await useGame(...screens);
  RedConsts.init();
  MyConfig.openGuide = false;
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1, session: account });
  const client = MyClient.inst;
  client.addProtocol(resources.netProtoConfig_json);
  await new Promise<void>((done) => client.enter(() => done()));
  if (!MyData.user) await new Promise<void>((done) => net.register(role, done));
  void onEnterGame();
  while (!RedData.hasStart) await run(100);
  await run(4000);
}

export function leave(): void {
  const client = MyClient.inst;
  client.autoCnnSign = client.enableError = false;
  client.close();
}

/** Runs the page for this many milliseconds. Between the frames, promises have time to settle. */
export async function run(time: number): Promise<void> {
  for (let left = time; left > 0; left -= 50) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    frames.step(50);
  }
}

const buildings = 14;
const lasting = ["HomeView", "TopView", "DownView"];

/** Enters every building of the city, and returns the names of the windows that have opened. */
export async function tourCity(): Promise<string[]> {
  const seen: string[] = [];
  for (let building = 1; building <= buildings; building++) {
    serviceNamed("NavigationService").home();
    await run(400);
    const [home] = FairyGUI.getOpenUI("HomeView") as unknown as { map: { map: Container } }[];
    FairyGUI.click(home!.map.map.child(`icon${building}`)!);
    await run(800);
    const opened = FairyGUI.getOpenUIList().map(({ className }) => className);
    for (const name of opened.filter((name) => !lasting.includes(name))) {
      seen.push(name);
      FairyGUI.close(name);
    }
  }
  return seen;
}

/** The red dots that are on. */
export const litDots = (): string[] =>
  [...new Set([...RedConsts.tipsMap.keys(), ...RedConsts.tipsMapList.keys()])].filter((key) =>
    RedMgr.getTips(key),
  );
