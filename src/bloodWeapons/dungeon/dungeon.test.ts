/*
 * Checks the stage look-ups and HeavenService against the game's tables and a player record built
 * by hand. The record lives in the shared MyData, so it is rebuilt before each test, and tests
 * that need progress call the same helper again with their own stars. Fights are played without a
 * server: the request method is replaced by one that answers at once through the callback.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { awardBase } from "#assets/tables/awardBase.ts";
import { bloodBaseEquip } from "#assets/tables/bloodBaseEquip.ts";
import { bloodDungeon } from "#assets/tables/bloodDungeon.ts";
import { bloodDungeonGroup } from "#assets/tables/bloodDungeonGroup.ts";
import { bloodSuit } from "#assets/tables/bloodSuit.ts";
import { draw } from "#assets/tables/draw.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import { HeavenService } from "./HeavenService.ts";
import { boxesOfChapter, chapterOf, currentStage, starsOfStage } from "./stages.ts";

beforeAll(() => {
  useTables(awardBase, bloodBaseEquip, bloodDungeon, bloodDungeonGroup, bloodSuit, draw);
  services.setup();
});

/** Makes the player's record from the stars of each stage. */
function stand(stars: Record<number, number[]> = {}, boxes: number[] = []): void {
  // Object.entries lists whole-number keys in ascending order, so the highest stage comes last,
  // whatever order the caller wrote. currentStage relies on this because it reads the last node.
  const nodes = Object.entries(stars).map(([id, earned]) => ({ dupCid: Number(id), stars: earned }));
  // The map holds the same node objects as the list, so both views of the record start out in
  // agreement.
  MyData.BloodDungeonNodes = Object.fromEntries(nodes.map((node) => [node.dupCid, node]));
  const groups = [{ dupGroupCid: 1, boxes }];
  MyData.BloodDungeonData = { status: 1, playerInfo: { remainTimes: 5, maxTimes: 10, nodes, groups } };
}
// Without this, stars and opened boxes from one test would leak into the next through MyData.
beforeEach(() => stand());

test("The next stage is the one after the last won stage, up to the final stage", () => {
  // Without a won stage the record is empty, which covers the start at the first stage.
  const next = (won?: number) => {
    stand(won ? { [won]: [1] } : {});
    return [currentStage(), chapterOf(currentStage())];
  };
  // Winning 10010 leads to 10011, the first stage of chapter 2, while 10480 is the last stage and
  // stays the current one.
  expect([next(), next(10_010), next(10_480)]).toEqual([
    [10_001, 1],
    [10_011, 2],
    [10_480, 48],
  ]);
});

test("A chapter's boxes show the stars won and required, and whether they were opened", () => {
  // Seven stages with three stars each make 21. The stars are given out of order to show that
  // their order doesn't matter.
  const stars = Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((stage) => [10_000 + stage, [1, 3, 2]]));
  // The opened box is named by its threshold, 10, and not by its position.
  stand(stars, [10]);
  expect(boxesOfChapter(1).map(({ cur, max, isGet }) => [cur, max, isGet])).toEqual([
    [21, 10, true],
    [21, 20, false],
    [21, 30, false],
  ]);
  // Chapter 2 has no record of opened boxes here, which must count as none opened.
  expect(boxesOfChapter(2)[0]).toMatchObject({ cur: 0, isGet: false, curGroup: 2 });
});

test("Won fights add new stars to a stage, and lost ones only change the remaining challenges", () => {
  stand({ 10_001: [1, 2] });
  const heard = vi.fn();
  // The listener also serves as its own owner, so that removeEvents can find it at the end.
  EventMgr.addEventListener(GameEvent.BloodFightUpdate, heard, heard);
  const answers: unknown[] = [];
  const fight = (stage: number, winTeamID: number, nodeItem: object | null) => {
    // Only the fourth argument of the request matters here: it is the callback, which gets the
    // answer before sendBloodFight returns.
    const reply = vi.spyOn(HeavenService.ins, "rpc").mockImplementation((...[, , , callback]) => {
      const rewardInfo = { ShowItems: [{ ItemType: 30_000, ItemId: 20_043, ItemCount: 2 }] };
      // The result of the battle travels as JSON text inside the answer, so the service has to
      // parse it to learn who won.
      const battleInfo = { infos: JSON.stringify({ winTeamID }) };
      callback!({ params: { battleInfo, rewardInfo, remainTimes: 3, nodeItem } } as never);
    });
    HeavenService.ins.sendBloodFight(stage, (_report, drop) => answers.push(drop), null);
    reply.mockRestore();
  };
  // Stage 10001 had stars 1 and 2 and now earns 1 and 3, so it must end with all three: the sets
  // are joined, not replaced.
  fight(10_001, 1, { dupCid: 10_001, stars: [1, 3] });
  // Team 2 wins, so the player loses. The answer has no node, and the callback gets null as the
  // drop although the answer contains items.
  fight(10_002, 2, null);
  fight(10_002, 1, { dupCid: 10_002, stars: [1] });
  EventMgr.removeEvents(heard);
  // Three fights give only two events, because the lost one sends none.
  expect([starsOfStage(10_001), starsOfStage(10_002), heard.mock.calls.length]).toEqual([
    [1, 1, 1],
    [1, 0, 0],
    2,
  ]);
  // The list of items arrives as counts by type and then by id.
  const won = { 30_000: { 20_043: 2 } };
  expect([answers, MyData.BloodDungeonData?.playerInfo?.remainTimes]).toEqual([[won, null, won], 3]);
});

test("With more wishes, each wish raises its chance slightly less", () => {
  const { ins } = HeavenService;
  const wished = [1, 2, 3, 4].map((family) => family * 1_000_000 + 30_001);
  const rates = [0, 2, 3, 4].map((count) => {
    // The wishes are stored by position, so two of them become { 0: 1030001, 1: 2030001 }.
    ins.bloodAddRate = Object.fromEntries(wished.slice(0, count).entries());
    return ins.getRateUpById(wished[0]!);
  });
  // The rates are texts with two decimals, so the step from no wishes to two is not visible, but
  // the third wish is.
  expect(rates).toEqual(["0.50", "0.50", "0.49", "0.49"]);
});

test("Suits are listed by name, star and part, and the summon's boxes by the points they need", () => {
  const { ins } = HeavenService;
  expect([ins.getAllSuitName().length, ins.getAllSuitName()[0]]).toEqual([14, { index: 0, name: "勇气" }]);
  expect(ins.getSuitByIndex(1).map((suit) => Object.keys(suit).join())).toEqual(Array(10).fill("1,2,3,4"));
  // Without a record of the summon, the boxes must still be listed, with 0 points and unopened.
  MyData.DrawInfo = null as never;
  expect(ins.getDrawBloodWeaponBoxData()[0]).toEqual({ id: 270_001, cur: 0, max: 40, isGet: false });
  // With 90 points the box for 80 is reached but not marked as opened, since only the listed ids
  // count as claimed.
  MyData.DrawInfo = partly({ godEquipIntegral: 90, godEquipAwards: [270_001] });
  expect(ins.getDrawBloodWeaponBoxData().map(({ max, isGet }) => [max, isGet])).toEqual([
    [40, true],
    [80, false],
    [140, false],
    [200, false],
  ]);
});
