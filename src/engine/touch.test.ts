/*
 * Checks which taps on a stage are heard when windows, rows or buttons come, go or change under
 * the finger. Each test builds its own stage but shares the clock of frames, so it works with
 * pauses instead of absolute times. It lays objects over each other, lets the clock run and sends
 * a finger down and up through stage.touches. Listeners for touchTap write into an array, and that
 * array is compared with what the player should have caused. The pauses carry the meaning: often
 * the same tap is silent after a short one and heard after a longer one.
 */
import { expect, test, vi } from "vitest";
import { Container } from "./Container.ts";
import { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import { Stage } from "./Stage.ts";
import { ignoreSecondTap } from "./touch.ts";

/** Runs frames for this many milliseconds. */
function pass(time: number): void {
  // The last step takes only the remainder, so the clock moves by exactly the given time:
  // pass(120) steps 50, 50 and 20.
  for (let left = time; left > 0; left -= 50) frames.step(Math.min(left, 50));
}

test("The second of two quick taps never hits another window, whether it has just opened or lay below", () => {
  const stage = new Stage(640, 1136);
  const heard: string[] = [];
  const open = (name: string) => {
    // The window carries the time at which it came, read from the same clock that dates the taps.
    const window = Object.assign(new DisplayObject(), { tapPlace: { cameAt: frames.now } });
    window.setSize(640, 1136);
    window.on("touchTap", () => heard.push(name));
    return stage.addChild(window);
  };
  const tap = (x = 100) => {
    stage.touches.begin(x, 100);
    stage.touches.end(x, 100);
  };
  const hearsAfter = (pause: number, x?: number) => {
    // The clock has fractions, whose sums can fall short of a limit.
    pass(pause + 1);
    // Emptied before the tap, so the result names only what this tap has hit. An empty string
    // means that nobody heard it.
    heard.length = 0;
    tap(x);
    return heard.join();
  };

  open("city");
  frames.step(1000);
  tap();
  // The same window, again and again.
  expect(hearsAfter(100)).toBe("city");

  const dialog = open("dialog");
  expect(hearsAfter(200)).toBe("");
  // This tap lands 200 pixels away from the last one, 402 ms after the dialog came.
  expect(hearsAfter(200, 300)).toBe("dialog");
  dialog.removeFromParent();
  // Counted from the tap that closed nothing but hit the dialog, these come after 351, 702 and
  // 1053 ms. An unheard tap does not start the wait anew, or the third would be silent too.
  expect([hearsAfter(350, 300), hearsAfter(350, 300), hearsAfter(350, 300)]).toEqual(["", "", "city"]);

  // The answer comes late and opens a window right under the finger.
  frames.step(3000);
  open("offer");
  expect([hearsAfter(50, 300), hearsAfter(350, 300)]).toEqual(["", "offer"]);

  // A player who keeps tapping is heard in the end.
  open("gift");
  // The taps come 251 ms apart, so the third is 753 ms and the fourth 1004 ms after the one that
  // hit "offer".
  const taps = Array.from({ length: 6 }, () => hearsAfter(250, 300));
  expect(taps).toEqual(["", "", "", "gift", "gift", "gift"]);

  // A slow phone needs most of a second until the window is on the screen.
  const clock = vi.spyOn(frames, "now", "get").mockReturnValue(frames.now + 20);
  // The window gets a time 20 ms ahead of the clock, as cameAt is read while the getter is
  // replaced.
  open("heavy");
  // Without this, frames.now would stay at one value and no pause could be measured.
  clock.mockRestore();
  expect([hearsAfter(700, 300), hearsAfter(400, 300)]).toEqual(["", "heavy"]);

  // Nobody has tapped for a while when a window opens or closes.
  frames.step(2000);
  const news = open("news");
  expect([hearsAfter(300, 600), hearsAfter(100, 600)]).toEqual(["", "news"]);
  frames.step(2000);
  news.removeFromParent();
  stage.touches.guard.uncover();
  // What lay below has to wait like a window that has just opened: silent after 301 ms, heard
  // after 402.
  expect([hearsAfter(300, 100), hearsAfter(100, 100)]).toEqual(["", "heavy"]);
});

test("A tap does not hit content that a slow answer has just added to an open window", () => {
  const stage = new Stage();
  const heard: string[] = [];
  const open = (name: string) => {
    const window = Object.assign(new Container(), {
      tapPlace: { cameAt: frames.now },
      takesEmptyTouches: true,
    });
    window.setSize(640, 1136);
    window.on("touchTap", () => heard.push(name));
    return stage.addChild(window);
  };
  const tapAfter = (pause: number) => {
    pass(pause);
    stage.touches.begin(100, 100);
    stage.touches.end(100, 100);
  };
  open("ranking");
  tapAfter(1000);
  const player = open("player");
  frames.step(1500);
  // The window itself has been open for 1500 ms by now, so only the new child can make the next
  // tap fail.
  const hero = player.addChild(new DisplayObject());
  hero.setSize(200, 200);
  hero.on("touchTap", () => heard.push("hero"));
  tapAfter(50);
  expect(heard).toEqual(["ranking"]);
  tapAfter(450);
  // One tap adds both names, as the event goes on from the child to the window around it. It comes
  // 500 ms after the child was added.
  expect(heard).toEqual(["ranking", "hero", "player"]);
});

test("A quick tap meant for one player does not count for the next one shown in the same row", () => {
  const stage = new Stage(640, 1136);
  const row = stage.addChild(new DisplayObject());
  row.setSize(600, 100);
  const answered: number[] = [];
  let player = 1;
  row.on("touchTap", () => answered.push(player));
  // The player number serves as the subject. Showing the same number again leaves tapPlace as it
  // is, while another number sets a new cameAt.
  const show = (next: number) => ignoreSecondTap(row, (player = next));
  const tapAfter = (pause: number) => {
    pass(pause);
    stage.touches.begin(50, 50);
    stage.touches.end(50, 50);
  };
  show(1);
  tapAfter(1000);
  show(1);
  tapAfter(200);
  show(2);
  tapAfter(200);
  tapAfter(600);
  // The tap 200 ms after show(2) is dropped, and the one at 800 ms counts for player 2.
  expect(answered).toEqual([1, 1, 2]);
  // The row changes while the finger rests on it.
  frames.step(1000);
  stage.touches.begin(50, 50);
  // The subject changes between begin and end. The end compares both meanings, finds them
  // different and sets noTap, so no touchTap follows.
  show(3);
  stage.touches.end(50, 50);
  expect(answered).toEqual([1, 1, 2]);
});

test("The second of two quick taps never hits another control, whether it is new there or lay below", () => {
  const stage = new Stage();
  const heard: string[] = [];
  const control = (name: string, x: number, width = 100) => {
    const made = stage.addChild(new DisplayObject());
    made.setSize(width, 100);
    made.setPosition(x, 0);
    return made.on("touchTap", () => heard.push(name));
  };
  // Added first, it lies below the others and is hit only where none of them is visible.
  control("row", 0, 640);
  const dress = control("dress", 0);
  const undress = control("undress", 0);
  control("neighbour", 100);
  undress.visible = false;
  const swap = () => {
    dress.visible = !dress.visible;
    // Reads the value that was just flipped, so exactly one of the two is visible after each swap.
    undress.visible = !dress.visible;
  };
  const hearsAfter = (pause: number, x = 90) => {
    pass(pause);
    heard.length = 0;
    stage.touches.begin(x, 50);
    stage.touches.end(x, 50);
    return heard.join();
  };

  // The third tap is only 20 pixels further right, but on another control that was there all
  // along.
  expect([hearsAfter(1000), hearsAfter(200), hearsAfter(200, 110)]).toEqual(["dress", "dress", "neighbour"]);
  hearsAfter(1000);
  swap();
  expect([hearsAfter(700), hearsAfter(400)]).toEqual(["", "undress"]);
  // The answer comes late and swaps what lies under the finger.
  frames.step(1000);
  swap();
  expect([hearsAfter(100), hearsAfter(1000)]).toEqual(["", "dress"]);
  dress.visible = false;
  // With both buttons hidden, the row below is uncovered. It stays silent at 700 ms and is heard
  // at 1100.
  expect([hearsAfter(700), hearsAfter(400)]).toEqual(["", "row"]);
});

test("A button of the next screen counts sooner if it does the same as the tapped one", () => {
  const stage = new Stage();
  const heard: string[] = [];
  const button = (name: string, tapGroup = "") => {
    const made = stage.addChild(Object.assign(new DisplayObject(), { name, tapGroup }));
    made.setSize(100, 100);
    return made.on("touchTap", () => {
      heard.push(name);
      made.removeFromParent();
    });
  };
  button("shop");
  button("return", "back");
  button("close", "back");
  for (const pause of [2000, 700, 900, 200]) {
    pass(pause);
    stage.touches.begin(50, 50);
    stage.touches.end(50, 50);
    heard.push("|");
  }
  // At 700 ms "return" already counts, since it shares the group "back" with "close". The shop has
  // another group: silent after 900 ms, heard after 1100.
  expect(heard.join(" ")).toBe("close | return | | shop |");
});

test("After a reward was tapped away, the tapped button counts sooner than anything else at its place", () => {
  const stage = new Stage();
  const heard: string[] = [];
  const button = (name: string) => {
    const made = stage.addChild(Object.assign(new DisplayObject(), { name }));
    made.setSize(100, 100);
    return made.on("touchTap", () => heard.push(name));
  };
  const go = button("go");
  // This second listener runs on the same tap that notes the name, so the reward covers the button
  // at once.
  const claim = button("claim").on("touchTap", () => {
    const reward = Object.assign(button("reward"), { isPassing: true, tapPlace: { cameAt: frames.now } });
    reward.on("touchTap", () => reward.removeFromParent());
  });
  const tapAfter = (pause: number) => {
    pass(pause);
    stage.touches.begin(50, 50);
    stage.touches.end(50, 50);
  };
  for (let taps = 0; taps < 4; taps++) tapAfter(600);
  expect(heard).toEqual(["claim", "reward", "claim", "reward"]);
  claim.removeFromParent();
  for (const pause of [600, 600]) tapAfter(pause);
  // Only one of the last two taps is heard: "go" is silent 600 ms after the reward was tapped and
  // counts at 1200, whereas "claim" needed just 600.
  expect([heard.slice(4), go.stage]).toEqual([["go"], stage]);
});
