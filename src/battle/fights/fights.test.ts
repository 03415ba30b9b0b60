/*
 * Runs the fight service against recorded requests and windows, from the choice of a lineup to the
 * result. Opened windows land in `opened` and requests in `asked`, where a test answers or refuses
 * them in the order it likes; time passes only through `frames.step`. Both lists start empty for
 * each test, but the record of unanswered fights lives in its module and outlasts a test. A fight
 * request left open can therefore block the same type later on.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { tutorialFight } from "#assets/tables/battles/tutorialFight.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { common } from "#assets/tables/common.ts";
import { fightInfo } from "#assets/tables/fightInfo.ts";
import { fightType } from "#assets/tables/fightType.ts";
import { skeletonOf } from "#assets/tables/heroes/rowIds.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { lineup } from "#assets/tables/lineup.ts";
import { mainFb } from "#assets/tables/mainFb.ts";
import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillActive } from "#assets/tables/skillActive.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { trialTower } from "#assets/tables/trialTower.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { type Heard, hearRequests } from "#tests/hearRequests.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { AssetLoaderQueue } from "#shell/resources/AssetLoaderQueue.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { lineupCard } from "../lineups/lineupPower.ts";
import type { FightReadyParams } from "../lineups/records.ts";
import type { FightSettlementParams } from "../results/records.ts";
import { stayUntilFight } from "./asking.ts";
import type { FightStartInfo } from "./records.ts";
import { FightService } from "./FightService.ts";
import { FightUtils } from "./FightUtils.ts";

const { CROSS_BOSS, GUILD_WAR_PK, HOOK_BATTLE, SUPER_BOSS, THEME_BOSS, TOWER_BATTLE, WORLD_BOSS, YUANZHENG } =
  FightTypeEnum;

/** The running fights. */
const running = new Map<number, object>();
class BattleService extends BaseService {
  /**
   * `isInFight` asks the service registered under this name, so an entry in `running` is enough to
   * make a fight count as running.
   */
  getBattle = (type: number) => running.get(type);
}

/** Hired heroes use the field names of older records. */
class SuperBossData {
  /**
   * `heroID` and `race` have to become `defId` and `camp` before a lineup can use them. The id is
   * a number, while a saved lineup contains the text "1".
   */
  static getHeroList = () => [{ heroID: 10_405, id: 1, index: 1, level: 60, lock: 0, star: 5, race: 1 }];
  static getBossInfo = () => null;
}

/** Heroes who are in a team of the guild war. */
let lent: string[] = [];
class GuildWarData {
  /**
   * The list is read at each call, so a test can lend a hero between two fights.
   */
  static getHelpIds = () => lent;
  static getHeroListByType = () => [];
}

beforeAll(() => {
  // The tables are in place before the services, because `FightDriver.onStart` reads `fightInfo`
  // to learn which windows a fight replaces.
  useTables(card, cardStar, cardSteps, common, fightInfo, fightType, languageConfig, lineup, mainFb);
  useTables(monster, monsterGroup, powerCount, skillActive, skillPassive, trialTower);
  register("BattleService", BattleService);
  register("SuperBossData", SuperBossData);
  register("GuildWarData", GuildWarData);
  services.setup();
});

/**
 * Two heroes and five empty places. The last place, 6, belongs to the super weapon.
 */
const ids = ["a", "b", "0", "0", "0", "0", "0"];
const report = { roleArr1: [], roleArr2: [], eventArr: [], winTeamID: 1 } as BattleReport;

/** The requests that are not answered yet. */
let asked: Heard[] = [];
let opened: [name: string, data: any][] = [];

beforeEach(() => {
  // A new list is needed before `hearRequests` below, which is given this very array to fill.
  asked = [];
  opened = [];
  lent = [];
  running.clear();
  // A new user has no saved lineup, so the first fight of a test has to store one. Stage 12
  // decides which enemies appear.
  MyData.user = Object.assign(new UserData(), { barrierID: 12, json: { clientSetting: {} } });
  vi.spyOn(TipsViewSystem, "errorAt").mockImplementation(() => {});
  // A window is opened by its name or by a pair of name and data. Flattening one level gives a
  // list that starts with the name in both cases.
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => void opened.push([target].flat() as any));
  hearRequests(asked);
});
afterEach(() => void vi.restoreAllMocks());

const fights = () => FightService.instance;
/** The arguments of the window that was opened last. */
const shown = <Data>(name: string) => {
  // Checking the name first makes a wrong window fail here, and not later through odd data.
  expect(opened.at(-1)?.[0]).toBe(name);
  return opened.at(-1)![1] as Data;
};

test("A fight is requested only once, after the server has saved the lineup", () => {
  fights().hookBattle();
  const { onBattle, enemyPower, enemyMap } = shown<FightReadyParams>("FightReadyView");
  // Stage 12 is row 11, because the rows count from 0.
  const { unitId } = mainFb.rows[MyData.user.barrierID - 1]!;
  const { monsterId } = monsterGroup.rows.find(({ group }) => group === unitId)!;
  // A 0 in `monsterId` is an empty place. The enemy map must have the remaining places under their
  // old numbers.
  const places = Object.keys(monsterId).filter((place) => monsterId[Number(place)]);
  expect([Number(enemyPower) > 0, Object.keys(enemyMap!)]).toEqual([true, places]);
  onBattle!(ids);
  // The second tap finds the type still unanswered and is dropped, so the lineup is sent once. The
  // fight itself is not requested yet.
  onBattle!(ids);
  expect(asked.map(({ id, values }) => [id, values])).toEqual([
    [code.SET_SETTING_C, { key: "1000_101", value: ids.join() }],
  ]);
  // The answer to the saving triggers the request for the fight.
  asked[0].reply();
  expect(asked[1].id).toBe(code.MAIN_FB_FIGHT_C);
  // The report travels as JSON text inside the reply, and missing rewards arrive in the window as
  // `drop: null`.
  asked[1].reply({ battleInfo: { infos: JSON.stringify(report), RewardInfo: null } });
  expect(shown("FightView")).toMatchObject({ type: HOOK_BATTLE, report, drop: null, enemyPower });

  // The server already knows this lineup.
  onBattle!(ids);
  expect(asked[2].id).toBe(code.MAIN_FB_FIGHT_C);
  // A refusal frees the type again. Of the next two taps the first makes request number four, and
  // the second is ignored.
  asked[2].refuse();
  onBattle!(ids);
  onBattle!(ids);
  expect(asked).toHaveLength(4);
  // Without this last answer the type would stay blocked for the tests that follow.
  asked[3].refuse();
});

test("The first fight is loaded while a new player reads the story, and only for new players", () => {
  const load = vi.spyOn(AssetLoaderQueue.prototype, "push").mockResolvedValue(undefined);
  const loadedFor = (barrierID: number) => {
    // Calls from the previous run would otherwise be counted again.
    load.mockClear();
    Object.assign(MyData.user, { barrierID, level: 1 });
    // The listener for ENTER_HOME is used up by one event, so each run has to register it anew.
    fights().onStart();
    EventMgr.dispatch(GameEvent.ENTER_HOME);
    // Moves the clock on by three seconds, so that loading which starts with a delay is caught
    // too.
    frames.step(3000);
    return load.mock.calls.map(([name]) => name);
  };
  expect(loadedFor(2)).toEqual([]);
  const ground = fights().getBattleSceneConfig(FightTypeEnum.GUIDE_BATTLE).bg;
  // The skeleton of the first enemy stands for the heroes of the fight, which need their pictures
  // as well.
  const beast = skeletonOf(tutorialFight.roleArr2[0]!.heroID);
  // Other files may be loaded too; these three must be among them.
  expect(loadedFor(1)).toEqual(expect.arrayContaining([ground, `${beast}_ske_json`, "effect_quake_tex_png"]));
});

test("A lineup stays visible and takes no taps until its fight has loaded, is refused or takes too long", async () => {
  // The test decides through this list whether a loading window is visible.
  const loading = vi.spyOn(FairyGUI, "getLoadingUIList").mockReturnValue([]);
  // One step of 100 ms lets the frame listener decide whether to release the game, and only then
  // is the state read.
  const isFree = () => (frames.step(100), MyGame.inst.touchable);
  const leave = vi.fn();
  const choose = async () => {
    fights().hookBattle();
    const { onBattle } = shown<FightReadyParams>("FightReadyView");
    // Like the window, which closes first.
    stayUntilFight(null, leave);
    // `stayUntilFight` decides in a microtask. By then this call has noted its request, so the
    // lineup waits instead of leaving at once.
    onBattle!(ids);
    await Promise.resolve();
  };
  // The lineup is already stored, so each attempt makes a single request, the one for the fight.
  MyData.user.json.clientSetting = { "1000_101": ids.join() };
  await choose();
  expect(isFree()).toBe(false);
  // An entry without `isTips` counts as real loading, so the answer alone does not release the
  // game.
  loading.mockReturnValue([{ option: {} } as never]);
  asked[0].reply({ battleInfo: { infos: JSON.stringify(report), RewardInfo: null } });
  expect([isFree(), leave.mock.calls.length]).toEqual([false, 0]);
  loading.mockReturnValue([]);
  // With the answer there and nothing loading, taps count again and the waiting lineup leaves.
  expect([isFree(), leave.mock.calls.length]).toEqual([true, 1]);

  await choose();
  expect(isFree()).toBe(false);
  // A refusal brings no fight to wait for, so the next frame releases the game.
  asked[1].refuse();
  expect([isFree(), leave.mock.calls.length]).toEqual([true, 2]);

  await choose();
  // The request stays unanswered. After 48 steps of 100 ms the game is still held, and 200 ms more
  // reach the limit of 5000.
  for (let time = 0; time < 4800; time += 100) expect(isFree()).toBe(false);
  frames.step(200);
  expect([isFree(), leave.mock.calls.length]).toEqual([true, 3]);
  // The line is still dead, and the player tries again.
  await choose();
  // The old request is still open, so no fourth one is made, but the game is held again and its
  // time starts anew.
  expect([isFree(), asked.length]).toEqual([false, 3]);
  asked[2].refuse();
  expect([isFree(), leave.mock.calls.length]).toEqual([true, 4]);
  stayUntilFight(null, leave);
  await Promise.resolve();
  // With no fight awaited, the lineup leaves in the next microtask, without any frame.
  expect(leave).toHaveBeenCalledTimes(5);
});

test("A lineup that the server refuses is not kept, and no fight starts", () => {
  // The id matches the first entry of `ids`, so saving the lineup marks this hero as fighting.
  const hero = { id: "a", isFight: 0 };
  vi.spyOn(NewCardService.instance, "getCards").mockReturnValue([hero as never]);
  fights().hookBattle();
  const { onBattle } = shown<FightReadyParams>("FightReadyView");
  const tryIt = () => {
    onBattle!(ids);
    // The mark is set before the server answers and must be taken back on a refusal.
    expect(hero.isFight).toBe(1);
    asked.at(-1)!.refuse();
    expect([fights().loadFightPosIds(HOOK_BATTLE), hero.isFight]).toEqual([[], 0]);
  };
  tryIt();
  // The second try shows that the refused lineup is not taken for a stored one: it is sent again,
  // and no fight is requested.
  tryIt();
  expect(asked.map(({ id }) => id)).toEqual([code.SET_SETTING_C, code.SET_SETTING_C]);
  expect(TipsViewSystem.errorAt).toHaveBeenCalledTimes(2);
});

test("A lineup counts as saved only after the server's answer, even if it is saved twice", () => {
  const saved = vi.fn();
  fights().saveFightPos(HOOK_BATTLE, ids, saved);
  fights().saveFightPos(HOOK_BATTLE, ids, saved);
  expect(saved).not.toHaveBeenCalled();
  // The later request is refused first. Neither refusal may bring back the lineup of the other, so
  // the result is empty and not `ids`.
  asked[1].refuse();
  asked[0].refuse();
  expect([saved.mock.calls, fights().loadFightPosIds(HOOK_BATTLE)]).toEqual([[], []]);
});

test("A running fight is shown instead of a new one, and in place of the windows of some modes", () => {
  // The driver needs a record of the fight before it can show it again.
  fights().startFight({ type: TOWER_BATTLE, report, drop: null });
  running.set(TOWER_BATTLE, {});
  running.set(HOOK_BATTLE, {});
  // Forgets the window that this start has opened, so the check below sees the one from
  // `towerBattle`.
  opened = [];
  fights().towerBattle({ unitId: 1 });
  expect(shown("FightView")).toMatchObject({ type: TOWER_BATTLE });
  // Chapters and arena are available while their fights are running.
  for (const { id } of fightInfo.rows) running.set(id, {});
  const names = ["NewTowerView", "TrialCopyView", "FriendBossView", "ExplorationView", "ArenaView", "Other"];
  // Every type is running now, so the answer depends only on which windows the table assigns to a
  // fight. The first three names have one.
  expect(names.filter((name) => fights().isInFightByView(name))).toEqual(names.slice(0, 3));
});

test("Lineups leave out missing heroes and those in the guild war, but keep the super weapon", () => {
  const hero = { id: "a", defId: 10_405 };
  // Only "a" is known, so "gone" acts like a hero the player no longer has.
  vi.spyOn(NewCardService.instance, "getCardDataById").mockImplementation((id) =>
    id === "a" ? (hero as never) : undefined,
  );
  MyData.user.json.clientSetting = { "1000_101": "a,gone,0,0,0,0,0" };
  // Place 1 disappears with its missing hero. Place 6 stays although its value is "0", because
  // there it is a weapon and not an empty place.
  expect(fights().loadFightPos(HOOK_BATTLE)).toEqual({
    0: { card: hero },
    6: { card: { id: "0", index: "0" } },
  });
  // A type without a saved lineup gives an empty map, without even the weapon.
  expect(fights().loadFightPos(CROSS_BOSS)).toEqual({});
  // This equals the stored lineup although the zeros are numbers here and text there, so nothing
  // is sent.
  fights().saveFightPos(HOOK_BATTLE, ["a", "gone", 0, 0, 0, 0, 0]);
  expect(asked).toEqual([]);
  // The first lineup for a mode consists of the heroes for the stages.
  fights().dailyTrial({ unitId: 1, type: 1 });
  expect(shown("FightReadyView")).toMatchObject({ heroMap: { 0: { card: hero } } });
  // A hero in the guild war is left out.
  const war = { id: 1, playerId: 0, monster: 1, isRole: false };
  const team = () => Object.keys(shown<FightReadyParams>("FightReadyView").heroMap!);
  fights().guildWarBattle(war);
  // Hero "a" in place 0 and the weapon in place 6 come from the lineup for the stages.
  expect(team()).toEqual(["0", "6"]);
  lent = ["a"];
  fights().guildWarBattle(war);
  // The weapon alone remains once the hero is lent.
  expect(team()).toEqual(["6"]);
});

test("Own and hired heroes have stars and power in lineups, and hired ones only fight the super boss", () => {
  const own = { id: "a", defId: 10_405, level: 80, star: 7, power: 900 };
  vi.spyOn(NewCardService.instance, "getCardDataById").mockImplementation((id) =>
    id === "a" ? (own as never) : undefined,
  );
  // Star and power are filled in from the player's own card, and `lock` is kept from the lineup.
  expect(lineupCard({ id: "a", defId: 10_405, level: 80, lock: 1 })).toEqual({ ...own, lock: 1 });
  const power = fights().getMonsterPowerCount(10_405, 60, 5);
  expect(power).toBeGreaterThan(0);
  // The hired hero in the form of a lineup: renamed fields, and a power worked out from hero,
  // level and star.
  const hired = { id: 1, index: 1, defId: 10_405, level: 60, lock: 0, star: 5, camp: 1, power };
  // Both types get the same ids, so a difference between the results comes from the type. With six
  // entries there is no place for a weapon.
  MyData.user.json.clientSetting = { "1000_604": "a,1,gone,0,0,0", "1000_101": "a,1,gone,0,0,0" };
  expect(fights().loadFightPos(SUPER_BOSS)).toEqual({ 0: { card: own }, 1: { card: hired } });
  // For the stages, the id 1 is as unknown as "gone", and both are left out.
  expect(fights().loadFightPos(HOOK_BATTLE)).toEqual({ 0: { card: own } });
});

test("The blood dungeon is fought with the player's own heroes, and the super boss with hired ones", () => {
  const hero = { id: "a", defId: 10_405 };
  vi.spyOn(NewCardService.instance, "getCardDataById").mockImplementation((id) =>
    id === "a" ? (hero as never) : undefined,
  );
  const cards = () =>
    Object.values(shown<FightReadyParams>("FightReadyView").heroMap!).map(({ card }) => card.id);
  MyData.user.json.clientSetting = { "1000_604": "a,1,0,0,0,0,7", "1000_101": "0,0,a,0,0,0,7" };
  fights().superBossBattle(0, 0, 1, 1001, 1, 1);
  // Hero "a" is stored in this lineup too but is left out of the fight, whereas the weapon is
  // kept.
  expect(cards()).toEqual([1, "7"]);
  fights().BloodDungeonBattle(10_001);
  expect(cards()).toEqual(["a", "7"]);
  // Without "a" in this lineup, the hero can only come from the one for the stages, where he has
  // place 2. The weapon alone does not count as a lineup.
  MyData.user.json.clientSetting["1000_604"] = "0,1,0,0,0,0,7";
  fights().BloodDungeonBattle(10_001);
  expect(cards()).toEqual(["a", "7"]);
});

test("Only heroes of level 40 or more can be chosen for the expedition", () => {
  const heroes = [39, 40, 41].map((level) => ({ id: `h${level}`, type: 1, level }));
  vi.spyOn(NewCardService.instance, "getCards").mockReturnValue(heroes as never);
  // The units are listed by place: one in place 2, none in place 3. They have no star and no
  // power, so both must be found elsewhere.
  const enemyArr = [{ cardArr: { 2: [{ heroID: 10_405, level: 9 }], 3: [] } }];
  MyData.user.json.remoteBattle = partly({ enemyArr, battleCardMap: {} });
  fights().expeditionFightReady(0, 0, "", true);
  // The enemies are shown first, and the challenge there leads on to the lineup screen.
  shown<{ onChallenge(): void }>("FightReadyRewardView").onChallenge();
  const { cards, enemyMap, enemyPower } = shown<FightReadyParams>("FightReadyView");
  // Level 39 falls out, and 40 itself is still allowed.
  expect(cards).toEqual(heroes.slice(1));
  expect(enemyPower).toBeGreaterThan(0);
  expect(enemyMap).toMatchObject({ 2: { card: { defId: 10_405, level: 9, star: expect.any(Number) } } });
});

test("A weakened group of monsters is shown without the fallen ones, but with its full power", () => {
  const group = 18; // six soldiers
  const all = fights().getMonsterGroupMap(group);
  // Place 1 has no health left, and places 3 to 5 have no entry, so 0 and 2 remain.
  const left = fights().getMonsterGroupMap(group, { 0: 5, 1: 0, 2: 7 });
  expect([Object.keys(all.enemyMap).length > 3, Object.keys(left.enemyMap)]).toEqual([true, ["0", "2"]]);
  expect(left.enemyPower).toBe(all.enemyPower);
  expect(fights().getMonsterGroupMap(-1)).toEqual({ enemyMap: {}, enemyPower: 0 });
  // Undefined and not null, because the group exists but has no boss.
  expect(fights().getMonsterBossInfo(group)).toBeUndefined();
  expect(fights().getMonsterBossInfo(12)).toMatchObject({ pos: 2 });
});

test("The background and the music of a fight depend on its type and stage", () => {
  // The method can be taken off the service because it does not use `this`.
  const { getBattleSceneConfig: scene } = fights();
  expect([scene(TOWER_BATTLE), scene(YUANZHENG), scene(HOOK_BATTLE, 31)]).toEqual([
    { bg: "battle_bg_1_jpg", music: "fight_3_mp3" },
    { bg: "battle_bg_1_jpg", music: "" },
    { bg: "battle_bg_4_jpg", music: "fight_1_mp3" },
  ]);
});

test("A lineup gets a bonus for several heroes of one camp, or for one of each camp", () => {
  const rows = (counts: Record<number, number>) => FightUtils.getRaceGroup(counts).map(({ id }) => id);
  // Three heroes of camp 1 and two of camp 2 reach one row each. One hero of each camp reaches row
  // 31 and no bonus for a single camp.
  expect([rows({ 1: 3, 2: 2 }), rows({ 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1 }), rows({})]).toEqual([
    [2, 6],
    [31],
    [],
  ]);
  // Row 31 asks for one hero of each of the six camps, row 3 for four heroes in total.
  expect([31, 3].map(FightUtils.getNumberByCampID)).toEqual([6, 4]);
});

// Results

test.each([
  [HOOK_BATTLE, true, "FightSettlementExpCopyView_Hook", { isWin: true, autoCloseTime: 9 }],
  [HOOK_BATTLE, false, "FightSettlementRecommendCopyView", { isWin: false }],
  [TOWER_BATTLE, true, "FightSettlementExpCopyView_Tower", { autoCloseTime: 0 }],
  [WORLD_BOSS, false, "FightSettlementExpCopyView", { isWin: true, title: "挑战结束" }],
  [GUILD_WAR_PK, true, "FightSettlementExpCopyView", { title: "" }],
])("A fight of type %i opens its own result window, won: %s", (type, won, window, record) => {
  fights().showSettlement(won, report, null, type);
  // `isWin` need not follow `won`: the world boss is passed in as lost and still shown as won,
  // under a title of its own.
  expect(shown<FightSettlementParams>(window)).toMatchObject({ type, report, ...record });
});

test("A defeat shows its rewards if there are any, and advice otherwise", () => {
  const windowFor = (drop: FightStartInfo["drop"]) => {
    fights().showSettlement(false, report, drop, FightTypeEnum.FRIEND_PK);
    return opened.at(-1)![0];
  };
  const [copy, advice] = ["FightSettlementExpCopyView", "FightSettlementRecommendCopyView"];
  // An empty list and an empty object count as no rewards, just like null. Five pieces of one item
  // are enough for the other window.
  expect([null, [], {}, { 10_000: { 1002: 5 } }].map(windowFor)).toEqual([advice, advice, advice, copy]);
});

test("The result of a tower floor offers the next floor, if any, whose fight can run in the background", () => {
  // Floor 4 is the highest one won, and 5 is next.
  MyData.trailTowerInfo = { ingId: 5, highFbId: 4, ingAwardId: 0 };
  fights().showSettlement(true, report, null, TOWER_BATTLE);
  const { buttons } = shown<FightSettlementParams>("FightSettlementExpCopyView_Tower");
  // By now, taps are no longer held back for the fights of the other tests.
  frames.step(5000);
  buttons![1].onClick!();
  // The fight is requested directly, without storing a lineup first.
  expect(asked.map(({ id }) => id)).toEqual([code.TRIAL_TOWER_FIGHT_C]);
  // A fight in the background must not hold back the player's taps.
  expect(MyGame.inst.touchable).toBe(true);
  // Keeps the battle from really starting; what matters is the record it would get.
  const startFight = vi.spyOn(fights(), "startFight").mockImplementation(() => {});
  asked[0].reply({ battleInfo: { infos: JSON.stringify(report), RewardInfo: null } });
  expect(startFight).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ background: true }));

  // There is no floor above the highest one.
  const top = trialTower.rows.length;
  // The next floor would lie above the last row, so its button is missing.
  MyData.trailTowerInfo = { ingId: top + 1, highFbId: top, ingAwardId: 0 };
  fights().showSettlement(true, report, null, TOWER_BATTLE);
  expect(shown<FightSettlementParams>("FightSettlementExpCopyView_Tower").buttons).toHaveLength(1);
});

test.each([
  [
    SUPER_BOSS,
    NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE,
    { curCount: 2, isEndMove: false, pointId: 0x7_01_02 },
  ],
  [THEME_BOSS, NetConst.GW_CLIENT_TOPIC_BOSS_BATTLE, { curCount: 2, isEndMove: false, lastHurt: 100 }],
])(
  "A fight of type %i plays its waves one after another, and then shows the result",
  (type, request, second) => {
    if (type === SUPER_BOSS) fights().superBossBattle(0, 1, 2, 7, 1, 1);
    else fights().themeBossFight();
    shown<FightReadyParams>("FightReadyView").onBattle!(ids);
    // The fight is requested although the lineup, request 0, is still unanswered. These modes do
    // not wait for the saving.
    expect(asked[1].id).toBe(request);
    // One reply brings the reports of two waves. The first is shown at once, the second is kept
    // for later.
    asked[1].reply({ jsonReport: [report, report], jsonDrop: null, harmArr: [100, 250], buff: [] });
    expect(shown("FightView")).toMatchObject({ type, curCount: 1, allCount: 3, isEndMove: true });
    // As a wave is left, this opens the next fight instead of a result. For the theme boss it
    // carries the first harm value, 100, as `lastHurt`.
    fights().showSettlement(true, report, null, type);
    expect(shown("FightView")).toMatchObject(second);
    fights().showSettlement(true, report, null, type);
    // No wave is left now, so the same call leads to a result window.
    expect(opened.at(-1)![0]).toMatch(/^FightSettlement/);
  },
);
