/*
 * Tests which game servers the page's address may choose, and when a tap makes its sound. Both
 * tests work on shared objects such as `MyData` and `MyGame.inst`, so values set by one call
 * remain for the next.
 */
import { expect, test, vi } from "vitest";
import { settings } from "#declarations/settings.ts";
import { frames } from "#engine/frames.ts";
import { Shape } from "#engine/Shape.ts";
import { Stage } from "#engine/Stage.ts";
import { Button } from "#kit/Button.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { setDebug } from "#shell/util/log.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { takeGameServer } from "./gameServer.ts";
import { MyData } from "./MyData.ts";
import { soundTaps } from "./tapSounds.ts";

setDebug(false);

test("The page's address can only name game servers that the build allows", () => {
  settings.allowedServers = ["game2.test"];
  Object.assign(MyData, { serverDomain: "game.test", serverPort: 80 });
  const server = () => `${MyData.serverDomain}:${MyData.serverPort}`;
  takeGameServer({ domain: "elsewhere.test", port: "9" }, false);
  // A port alone keeps the present host, and "game.test" is not in the list either, so the port is
  // refused too.
  takeGameServer({ port: "9" }, false);
  expect(server()).toBe("game.test:80");
  takeGameServer({ domain: "game2.test", port: "9" }, false);
  expect(server()).toBe("game2.test:9");
  takeGameServer({ domain: "elsewhere.test" }, true);
  // Port 9 remains from the call before, since this one names only a domain.
  expect(server()).toBe("elsewhere.test:9");
});

test("A tap makes one sound: on a button when it is released, elsewhere when it is touched", () => {
  const stage = new Stage();
  MyGame.inst.open(stage);
  const button = new Button();
  button.setSize(100, 100);
  // Gives touches beside the button something to hit; the button is added later and so lies above
  // it.
  MyGame.inst.uiLayer2.addChild(new Shape(640, 1136)).touchable = true;
  MyGame.inst.uiLayer2.addChild(button);
  const play = vi.spyOn(SoundMgr.inst, "playSound").mockImplementation(() => null!);
  soundTaps();
  const tap = (x: number, pause: number) => {
    play.mockClear();
    frames.step(pause);
    stage.touches.begin(x, 50);
    frames.step(10);
    const atTouch = play.mock.calls.length;
    stage.touches.end(x, 50);
    frames.step(10);
    // The first number counts sounds before the release, the second those of the whole tap.
    return [atTouch, play.mock.calls.length];
  };
  expect(tap(300, 600)).toEqual([1, 1]);
  // The same place stays silent after a pause of 400, though it sounded after 600.
  expect(tap(300, 400)).toEqual([0, 0]);
  expect(tap(50, 600)).toEqual([0, 1]);
  expect(play).toHaveBeenCalledWith("dianji_mp3");
});
