/*
 * Plays whole fights without a stage and checks how long they last and with how much health they
 * end. Most tests build a report with `reportOf` and `unit` and pass it to `replay`, which steps
 * the frame clock by hand until the scene reports the end of the fight. The expected health is
 * then the sum of the report's events. The last group calls the methods of a single fighter
 * directly and steps no frames.
 */
import { beforeAll, describe, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { buffId, skillBuff } from "#assets/tables/skillBuff.ts";
import { skillBuffType } from "#assets/tables/skillBuffType.ts";
import { skillActive } from "#assets/tables/skillActive.ts";
import type { BattleEvent, BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { http } from "#engine/http.ts";
import { MyClient } from "#net/MyClient.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { logger } from "#shell/util/log.ts";
import { createTempSkill, firstSettings } from "../editor/HeroEditData.ts";
import { BattleScene } from "./BattleScene.ts";
import { Hero } from "./units/Hero.ts";

beforeAll(() => {
  useTables(card, cardStar, languageConfig, skillActive, skillBuff, skillBuffType);
  // No skeleton can be loaded here. Each fails at once, because the steps of these fights take no real time.
  http.fetch = async () => new Response(null, { status: 404 });
  vi.spyOn(logger, "error").mockImplementation(() => {});
});

const unit = (pos: number, hp = 1000, more: Partial<ReportUnit> = {}): ReportUnit => ({
  heroID: 10510,
  pos,
  level: 10,
  race: 1,
  hp,
  hpMax: 1000,
  power: 0,
  ...more,
});

/**
 * Side 1 has nobody in slot 1, so its expected health has `undefined` there. Side 2 fills slots 0
 * to 2.
 */
const reportOf = (eventArr: BattleEvent[], more: Partial<BattleReport> = {}): BattleReport => ({
  roleArr1: [unit(0), unit(2)],
  roleArr2: [unit(0), unit(1), unit(2)],
  eventArr,
  winTeamID: 1,
  ...more,
});

/** Replays a fight off the stage, without skeletons, and returns its duration. */
async function replay(report: BattleReport, speed = 1, begin?: (scene: BattleScene) => void) {
  const scene = new BattleScene();
  scene.start(report);
  scene.timeScale = speed;
  const over = vi.fn();
  scene.on(GameEvent.fightComplete, over);
  const health = () => [scene.heroArr1, scene.heroArr2].map((side) => side.map((hero) => hero?.hp));
  // Runs after `start` has created the fighters but before the first event, so a test can still
  // change the scene or skip the fight.
  begin?.(scene);
  scene.startLoop();
  let time = 0;
  let last = health();
  // The limit of 60 seconds of game time turns a fight that hangs into a failed expectation below
  // instead of an endless loop.
  for (; !over.mock.calls.length && time < 60_000; time += 20) {
    // Read before the step, so the returned health is that from just before the frame in which the
    // fight ended.
    last = health();
    frames.step(20);
    // Lets pending promises, such as failed loads, settle between two frames. Without this, their
    // handlers would not run until the loop is over.
    await new Promise(setImmediate);
  }
  expect(over).toHaveBeenCalledOnce();
  return { time, health: last, scene };
}

const [shot, axe] = [1001, 1051];

test("A replay without attacks ends after a second, even if the report is empty", async () => {
  for (const events of [[["round", 1], ["line"], ["win", 1]], []] as BattleEvent[][]) {
    const { time, health } = await replay(reportOf(events));
    expect(time).toBeGreaterThanOrEqual(1000);
    expect(time).toBeLessThan(1100);
    expect(health).toEqual([
      [1000, undefined, 1000],
      [1000, 1000, 1000],
    ]);
  }
});

test.each([1, 2])(
  "The damage of attacks, counter-attacks and reflections adds up at speed %i",
  async (speed) => {
    // Fighter 0 of side 1 attacks three targets of side 2. Each entry starts with the target's
    // slot and the damage. The fourth and fifth values are the damage and the skill of the
    // counter-attack, and the last value of the third entry is the reflected damage.
    const attack: BattleEvent = [
      "atk",
      shot,
      1,
      0,
      2,
      [
        [0, 301, 1, 50, axe],
        [1, 100],
        [2, 7, 0, 40, axe, 0, 0, 0, 9],
      ],
    ];
    const { health } = await replay(reportOf([["round", 1], attack, ["win", 1]]), speed);
    expect(health).toEqual([
      [1000 - 50 - 40 - 9, undefined, 1000],
      [699, 900, 993],
    ]);
  },
);

test("A target that is hit twice by one attack strikes back twice, and the fight goes on", async () => {
  // The same entry is used twice, so the attacker loses 50 for each of the two counter-attacks:
  // 1000 - 2 * 50 = 900.
  const hurt = [0, 100, 0, 50, axe];
  const attack = ["atk", shot, 1, 0, 2, [hurt, hurt]] as BattleEvent;
  const { health } = await replay(reportOf([["round", 1], attack, ["win", 1]]));
  expect(health[0]![0]).toBe(900);
});

test("Missing fighters, skills or animations do not stop a fight, and its damage still counts", async () => {
  const scene = { heroID: 1, skinID: 0 };
  const report = reportOf(
    [
      ["atk", shot, 1, 5, 2, [[0, 10]]], // nobody there
      ["atk", 77, 1, 0, 2, [[0, 10]]], // no such skill
      [
        "atk",
        shot,
        1,
        2,
        2,
        [
          [0, 10],
          [5, 10],
        ],
      ], // an unknown hero hits one that is there and one that is not
      ["skill", axe, 1, 0, 2, []], // no target
      ["atk", 88, 1, 0, 2, [[1, 20]]], // a movement that nobody knows
      ["atk", 99, 1, 0, 2, [[1, 20]]], // no look at all
      ["buffSubHP", 2, 4, 10, 40, 10],
      ["halfchat", 703],
      ["win", 1],
    ],
    { roleArr1: [unit(0), unit(2, 1000, scene)] },
  );
  // The two made-up skills are put into the cache before the replay looks them up: 88 has a
  // movement with the unknown number 9, and 99 has none.
  const { health } = await replay(report, 1, ({ skillConfigCache }) => {
    skillConfigCache[88] = { movie: { 0: [0, 9, 0] } };
    skillConfigCache[99] = { movie: {} };
  });
  // Slot 1 loses 20 to each of the skills 88 and 99, which leaves 960. Slot 0 loses 10 only once,
  // although three attacks name it. The loss for the empty slot 4 touches nobody.
  expect(health[1]).toEqual([990, 960, 1000]);
});

test("An action whose pictures load too late is ended, and all its damage counts", async () => {
  const { fetch } = http;
  let fail = () => {};
  // Stays pending during the whole replay, so the fight has to end the action without its
  // pictures. `fail` is replaced by the function that rejects it.
  const late = new Promise<never>((_, reject) => (fail = () => reject(new Error("late"))));
  http.fetch = () => late;
  const attack: BattleEvent = ["atk", 88, 1, 0, 2, [[0, 301]]];
  const attacker = unit(0, 1000, { heroID: 10_301 });
  const report = reportOf([["round", 1], attack, ["win", 1]], { roleArr1: [attacker] });
  const { health } = await replay(report, 1, ({ skillConfigCache }) => {
    skillConfigCache[88] = createTempSkill({ ...firstSettings()[1]![0]!, times: 3, effectRes: "" });
  });
  http.fetch = fetch;
  // Settles the loads that still wait. The health was already returned, so this cannot affect the
  // result.
  fail();
  expect(health[1]).toEqual([699, 1000, 1000]);
});

test("A revived fighter has his new health and fights again", async () => {
  // The loss of 2000 exceeds the health of 1000 and kills the fighter. The next event sets his
  // health to 300, and his attack then takes 100 from the target.
  const { health } = await replay(
    reportOf([
      ["buffSubHP", 1, 0, 2000, 40, 0],
      ["role1HP", [{ pos: 0, hp: 300 }]],
      ["atk", shot, 1, 0, 2, [[0, 100]]],
      ["win", 1],
    ]),
  );
  expect(health).toEqual([
    [300, undefined, 1000],
    [900, 1000, 1000],
  ]);
});

test.each([1, 2])(
  "A skipped wave ends with the health of the report, and then the heroes walk on, at speed %i",
  async (speed) => {
    // There is no "win" event, and `endHp` names only side 1. The whole of side 2 is expected to
    // end at 0.
    const report = reportOf([["round", 1]], {
      endHp: [
        { pos: 0, hp: 70 },
        { pos: 2, hp: 0 },
      ],
    });
    const { time, health } = await replay(report, speed, (scene) => {
      scene.isEndMove = true;
      scene.finallyStatus();
    });
    // The walk follows the speed: about 2500 ms at speed 1 and 1250 ms at speed 2.
    expect(Math.abs(time - 2500 / speed)).toBeLessThan(100);
    expect(health).toEqual([
      [70, undefined, 0],
      [0, 0, 0],
    ]);
  },
);

test("A fight that is skipped during an attack ends with the health of the report", async () => {
  // Both attacks together would leave the target 1000 - 2 * 100 = 800. The expected 700 can
  // therefore come only from `endHp`, and no hit may be subtracted from it afterwards.
  const attack: BattleEvent = ["atk", shot, 2, 0, 1, [[0, 100, 0, 50, axe]]];
  const endHp = [{ pos: 0, hp: 700 }];
  // The moments are spread over the course of the attack, since different steps may be pending at
  // each of them.
  for (const moment of [0, 150, 250, 350, 450, 600, 800, 1000]) {
    const { health } = await replay(reportOf([attack, attack, ["win", 1]], { endHp }), 1, (scene) => {
      scene.isEndMove = true;
      // The frame clock runs on from one replay to the next, so the moment is measured from the
      // start of this one.
      const begun = frames.now;
      const skip = () => {
        if (frames.now - begun < moment) return;
        // Removed first, so that the skip happens only once.
        frames.untick(skip);
        scene.finallyStatus();
      };
      frames.tick(skip);
    });
    expect(health[0]![0], `skipped after ${moment} ms`).toBe(700);
  }
});

test("Pausing and resuming a fight during an attack changes neither its length nor its damage", async () => {
  const attack: BattleEvent = ["atk", shot, 1, 0, 2, [[0, 100]]];
  const attacks = Array.from({ length: 6 }, () => attack);
  const report = reportOf([...attacks, ["win", 1]]);
  const undisturbed = await replay(report);
  const { health, time } = await replay(report, 1, (scene) => {
    // Pauses and resumes within the event itself, while the attack is just starting. A step that
    // got lost or ran twice would show in the time or in the health, which should be 1000 - 6 *
    // 100 = 400.
    scene.on("unit_start_attack", () => {
      scene.pause();
      scene.resume();
    });
  });
  expect(Math.abs(time - undisturbed.time)).toBeLessThan(50);
  expect(health[1]![0]).toBe(400);
});

test("A fight waits while a window about the connection covers it", async () => {
  const report = reportOf([
    ["round", 1],
    ["win", 1],
  ]);
  const { time } = await replay(report);
  const covers = vi.spyOn(MyClient.inst, "coversGame", "get").mockReturnValue(true);
  // The timer belongs to the scene, so it has to keep running while the fight waits. After 5000 ms
  // it removes the cover, and the replay can go on.
  const late = await replay(report, 1, (scene) => scene.after(5000, () => covers.mockRestore()));
  expect(late.time - time).toBeGreaterThanOrEqual(5000);
  expect(late.time - time).toBeLessThan(5500);
});

describe("A fighter", () => {
  const hero = () => {
    const scene = new BattleScene();
    scene.start(reportOf([]));
    return scene.getHero(1, 0)!;
  };

  test("loses its shield before its health", () => {
    const fighter = hero();
    fighter.showProtecte(true, 100);
    fighter.hurt(30, null);
    expect([fighter.hp, fighter.shield]).toEqual([1000, 70]);
    // The remaining shield of 70 absorbs most of the 90, and only 20 reach the health.
    fighter.hurt(90, null);
    expect(fighter.hp).toBe(980);
    fighter.hurt(10, null);
    expect(fighter.hp).toBe(970);
  });

  test("stays frozen while it has layers of frost, whose number never falls below zero", () => {
    const fighter = hero();
    const frost = buffId(47, 2);
    fighter.addBuff(frost, 1, 1);
    fighter.addBuff(frost, 1, 1);
    fighter.addBuff(frost, -1, 2);
    // Two layers added and one removed leave one, so the fighter is still frozen and gains no
    // power from hits.
    expect([fighter.limit5, fighter.canAddPowerByHit, fighter.buffArr]).toEqual([1, false, [[frost, 1]]]);
    fighter.cleanAllBuff();
    // Removes a layer that is no longer there. If the count fell to -1, the next layer would only
    // bring it back to 0 and the fighter would not freeze.
    fighter.addBuff(frost, -1, 2);
    expect(fighter.limit5).toBe(0);
    fighter.addBuff(frost, 1, 3);
    expect(fighter.limit5).toBe(1);
  });

  test("stays down after its death until it is revived with the given health", () => {
    const fighter: Hero = hero();
    fighter.hurt(5000, null);
    expect([fighter.hp, fighter.died, fighter.model.action]).toEqual([0, true, "die"]);
    // A dead fighter ignores other actions, so a late step of the replay cannot make him stand up.
    fighter.setAction("wait");
    expect(fighter.model.action).toBe("die");
    fighter.reborn(200);
    expect([fighter.hp, fighter.power, fighter.died, fighter.alpha]).toEqual([200, 0, false, 1]);
  });
});
