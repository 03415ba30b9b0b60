/**
 * Plays the first week of a sensible player against the trial server, at its own rules but a faster clock, and prints how
 * far he gets: node tools/run.mjs tools/playAWeek.ts [DAYS]. The tables of stages, prices and rewards are shaped by it.
 */
import { awardBase } from "#assets/tables/awardBase.ts";
import { card } from "#assets/tables/card.ts";
import { chapter } from "#assets/tables/chapter.ts";
import { chapterTask } from "#assets/tables/chapterTask.ts";
import { exchangeType } from "#assets/tables/exchangeType.ts";
import { expedition } from "#assets/tables/expedition.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { milestone } from "#assets/tables/milestone.ts";
import { milestoneTask } from "#assets/tables/milestoneTask.ts";
import { open } from "#assets/tables/open.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { groupsOf, heroStarParseCompose, meets } from "#heroes/rules/materialTexts.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal } from "#server/core/answers.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { moveClock, now } from "#server/core/time.ts";
import { start } from "#server/main.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { fittingTeam, isFit } from "#tasks/tavern/teams.ts";
import { type Adventurer, adventures } from "./adventures.ts";
import { collectFirstDays } from "./firstDays.ts";
import { openRedPackets } from "./redPackets.ts";

const { code } = HP_proto;

/** Seconds that things take with the thumb. */
const pace = { fight: 60, tap: 1.5, look: 5 };
const minute = 60;
/** When in a day the player comes, and for how many minutes. The first day begins with an hour. */
const visits = [
  [8, 15],
  [12.5, 15],
  [18, 20],
  [22, 20],
] as const;
const team = 6;
const draws = { ordinary: [1, 20_004], better: [2, 20_005] } as const;

/** Moves the server's clock on, through whatever happens there until then. */
let owed = 0;
function spend(seconds: number): void {
  owed += seconds;
  const whole = Math.floor(owed);
  owed -= whole;
  moveClock(whole);
}

const server = await start();
const client = await TestClient.join(server.port, "player");

/** Asks, and tells whether the server did it. */
async function tried(request: Promise<unknown>): Promise<boolean> {
  spend(pace.tap);
  try {
    await request;
    return true;
  } catch (reason) {
    if (reason instanceof Refusal) return false;
    throw reason;
  }
}

// What the player knows

const heroes = new Map<string, CardInfo>();
let read = 0;
function readPushes(): void {
  for (; read < client.pushes.length; read++) {
    const { id, record } = client.pushes[read]!;
    if (id !== code.CARD_INFO_SYNC_S) continue;
    for (const hero of record.CardInfos as CardInfo[]) {
      if (record.isDel) heroes.delete(hero.Id);
      else heroes.set(hero.Id, hero);
    }
  }
}
const starOf = ({ StarDefId }: CardInfo) => getStarConfigByStarId(StarDefId)!.star;
const worthOf = (hero: CardInfo) =>
  100_000 * starOf(hero) + 10 * hero.LvDefId + (card.rows.find(({ id }) => id === hero.DefId)?.initStar ?? 0);
function best(): CardInfo[] {
  readPushes();
  return [...heroes.values()].sort((a, b) => worthOf(b) - worthOf(a)).slice(0, team);
}
const stage = () => client.pushed(code.MAIN_FB_SYNC_S)!.MainFbInfo!.ingFbId;
function level(): number {
  const told = client.pushes.findLast(({ record }) => record.attrUpdateInfo?.[0]?.attrType === 6);
  return Number(
    told?.record.attrUpdateInfo[0].value ?? client.pushed(code.PLAYER_INFO_SYNC_S)!.PlayerInfos.level,
  );
}
const levelOf = (module: number) => open.rows.find(({ id }) => id === module)!.level;
const milestoneLevel = levelOf(205);
const bag = async () => (await client.ask(code.GET_BAG_C, {})).itemInfos;

// What the player does

async function collect(): Promise<void> {
  await tried(client.ask(code.MAIN_FB_ON_HOOK_C, {}));
  while (await tried(client.ask(code.MAIN_FB_QUICK_C, {})));
  const due = mainFbReachReward.rows.findLast(({ reached }) => reached < stage());
  for (const type of [1, 2])
    if (due) await tried(client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: due.reached, type }));
  for (const [type, rows] of [
    [1, chapterTask.rows],
    [2, chapter.rows],
    [3, chapter.rows],
  ] as const) {
    for (const { id } of rows.slice(0, 10 + stage())) {
      if (
        !isClaimed.has(`${type}_${id}`) &&
        (await quietly(client.ask(code.GET_CHAPTER_TASK_AWARD, { type, id })))
      )
        isClaimed.add(`${type}_${id}`);
    }
  }
  await collectTasks();
}

/** Daily tasks, weekly tasks and achievements, and the chests of their points. */
async function collectTasks(): Promise<void> {
  for (const taskType of [1, 2, 3]) await quietly(client.ask(code.TASK_GET_AWARD_ONE_KEY, { taskType }));
  for (const { id: awardId, type: taskType } of awardBase.rows.filter(({ type }) => type <= 2))
    await quietly(client.ask(code.TASK_GET_ACTIVE_AWARD_C, { taskType, awardId }));
  await quietly(client.ask(code.GET_PASS_AWARD, { isGetAll: 1, getAwardLv: 0, index: 0 }));
  if (level() < milestoneLevel) return;
  for (const { type: id } of milestoneTask.rows)
    await quietly(client.ask(code.GET_MILESTONE_AWARD, { type: 1, id }));
  for (const { id } of milestone.rows) await quietly(client.ask(code.GET_MILESTONE_AWARD, { type: 2, id }));
}
const isClaimed = new Set<string>();
const answered = <Reply>(request: Promise<Reply>): Promise<Reply | undefined> =>
  request.catch(() => undefined);
const quietly = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

/** Heroes come home with rewards, and others leave for the best tasks that they are fit for. */
async function sendHeroes(): Promise<void> {
  await quietly(client.ask(code.TASK_VOYAGE_GET_REWARD_ALL_C, {}));
  do {
    const { item } = await client.ask(code.TASK_VOYAGE_LIST_READY_C, {});
    for (const { TaskId, VoyageId, CampId } of item.sort((a, b) => b.VoyageId - a.VoyageId)) {
      const { star, cardNum } = expedition.rows.find(({ id }) => id === VoyageId)!;
      const need = { camps: CampId, star, places: cardNum };
      readPushes();
      const group = fittingTeam([...heroes.values()].map(asCandidate), need);
      const CardId = group.map(({ id }) => id);
      if (isFit(group, need)) await tried(client.ask(code.TASK_VOYAGE_DISPATCH_C, { TaskId, CardId }));
    }
  } while (await quietly(client.ask(code.TASK_VOYAGE_REFRESH_FREE_C, {})));
}
function asCandidate(hero: CardInfo) {
  const { camp, type } = card.rows.find(({ id }) => id === hero.DefId)!;
  return { id: hero.Id, camp, type, star: starOf(hero), isVoyage: hero.isVoyage };
}

async function recruit(): Promise<void> {
  // The last of the free tens always has a good hero.
  await quietly(client.ask(code.ACTIVITY_211_DRAW, { index: 3 }));
  await quietly(client.ask(code.ACTIVITY_211_GET_AWARD, { index: 3 }));
  for (const [type, contract] of Object.values(draws)) {
    const count = (await bag()).find(({ itemID }) => itemID === contract)?.count ?? 0;
    for (let draw = 0; draw < count; draw++)
      if (!(await tried(client.ask(code.DRAW_C, { drawType: type, isFree: 0, isTen: 0 })))) return;
  }
  // Gold bars are saved for ten draws at once.
  while (await tried(client.ask(code.DRAW_C, { drawType: draws.better[0], isFree: 0, isTen: 1 })));
}

/** Buys contracts and courage badges with what is left, but not with gold bars: those are for recruitment. */
async function shop(): Promise<void> {
  for (const ShopId of shops) {
    do {
      const { ShopItems = [] } = (await answered(client.ask(code.SHOP_C, { Type: 1, ShopId }))) ?? {};
      for (const { Id, ItemInfo, BuyPrice, BuyDiscount, LeftTimes } of ShopItems) {
        if (!wishes.includes(ItemInfo!.ItemId) || (BuyDiscount ?? BuyPrice)?.ItemId === MoneyType.DIADOM)
          continue;
        const order = { Type: 2, ShopId, ShopItemId: Id, ShopItemNum: 1 };
        for (let left = Math.min(LeftTimes, 10); left > 0; left--)
          if (!(await quietly(client.ask(code.SHOP_C, order)))) break;
      }
    } while (await freeRefresh(ShopId));
  }
}
async function freeRefresh(ShopId: number): Promise<boolean> {
  const free = exchangeType.rows.find(({ id }) => id === ShopId)!.refreshTimes;
  const { RefreshCount = free } = (await answered(client.ask(code.SHOP_C, { Type: 1, ShopId }))) ?? {};
  return RefreshCount < free && quietly(client.ask(code.SHOP_C, { Type: 4, ShopId }));
}
const wishes: number[] = [MoneyType.BADGE, MoneyType.putongheyue, MoneyType.gaojiheyue];
const shops = exchangeType.rows.filter(({ sort }) => sort).map(({ id }) => id);

/** Gives up spare heroes for stars. */
async function raiseStars(): Promise<boolean> {
  const fighters = best();
  for (const hero of fighters) {
    const next = getStarConfigByStarId(getStarConfigByStarId(hero.StarDefId)!.nextId);
    if (!next) continue;
    const spare = [...heroes.values()].filter((other) => !fighters.includes(other)).reverse();
    const lists = ["", "CardCostIds", "OtherCardCostSameIds", "OtherCardCostUnSameIds"];
    const values: Record<string, string[]> = {
      CardCostIds: [],
      OtherCardCostSameIds: [],
      OtherCardCostUnSameIds: [],
    };
    for (const { type, needCount, composeData } of groupsOf(next)) {
      const asked = heroStarParseCompose(composeData);
      for (let count = 0; count < needCount; count++) {
        const at = spare.findIndex((other) => meets({ defId: other.DefId, star: starOf(other) }, asked));
        if (at >= 0) values[lists[type]!]!.push(...spare.splice(at, 1).map(({ Id }) => Id));
      }
    }
    if (await quietly(client.ask(code.CARD_STAR_UP_C, { OprCardId: hero.Id, ...values } as never))) {
      spend(pace.look);
      return true;
    }
  }
  return false;
}

/** Common heroes that nobody needs bring badges. */
async function dismiss(): Promise<void> {
  const fighters = best();
  const spare = [...heroes.values()].filter((hero) => !fighters.includes(hero) && starOf(hero) <= 3);
  for (const { Id } of spare.slice(20)) await quietly(client.ask(code.CARD_RESOLVE_C, { cardIds: [Id] }));
}

/** Spends all experience on the six best, the weakest of them first. */
async function raiseLevels(): Promise<void> {
  const stuck = new Set<string>();
  for (;;) {
    const hero = best()
      .filter(({ Id }) => !stuck.has(Id))
      .sort((a, b) => a.LvDefId - b.LvDefId)[0];
    if (!hero) return;
    const OprCardId = hero.Id;
    const isRaised =
      (await tried(client.ask(code.CARD_LV_UP_C, { OprCardId, num: 5 }))) ||
      (await tried(client.ask(code.CARD_STEPS_UP_C, { OprCardId })));
    if (!isRaised) stuck.add(OprCardId);
  }
}

async function prepare(): Promise<void> {
  await collect();
  await recruit();
  while (await raiseStars());
  await dismiss();
  await raiseLevels();
  await shop();
  const fighters = best();
  for (const { Id } of fighters) await tried(client.ask(code.EQUIP_NEW_ONE_KEY_C, { cardId: Id, type: 1 }));
  await setTeam(FightTypeEnum.HOOK_BATTLE);
}

const bestTeam = () => best().map(({ Id }) => Id);

async function setTeam(type: FightTypeEnum): Promise<void> {
  const value = [...bestTeam(), 0].join();
  await client.ask(code.SET_SETTING_C, { key: `${ClientSettingType.FIGHT_LINEUP}_${type}`, value });
}

/** The lowest of the army souls, whose card comes when their seats open. */
const [seats, lowestSoul] = [212, 2030];
const seatLevel = levelOf(seats);
let hasSeat = false;

async function takeSeat(): Promise<void> {
  if (hasSeat || level() < seatLevel) return;
  const soul = { nSoulID: lowestSoul };
  await quietly(client.ask(code.FUNCTION_GET_REWARD_C, { m_nOpenId: seats }));
  await quietly(client.ask(NetConst.GW_CLIENT_SOUL_PK_UPLELVL, soul));
  const upCardIndexArr = bestTeam();
  await tried(client.ask(NetConst.GW_CLIENT_SOUL_PK_BATTLE, { ...soul, nPlayerID: 0, upCardIndexArr }));
  hasSeat = await quietly(client.ask(NetConst.GW_CLIENT_SOUL_REWARD, soul));
}

/** Fights until the time is up, or until preparing no longer helps. */
async function visit(minutes: number): Promise<void> {
  const end = now() + minutes * minute;
  let losses = 0;
  await sendHeroes();
  await collectFirstDays(client);
  await openRedPackets(client);
  await prepare();
  await takeSeat();
  while (now() < end && losses < 3) {
    const before = stage();
    spend(pace.fight);
    if (!(await quietly(client.ask(code.MAIN_FB_FIGHT_C, {})))) losses++;
    if (stage() > before) losses = 0;
    else {
      losses++;
      await prepare();
    }
  }
}

const adventurer: Adventurer = {
  client,
  setTeam,
  bestTeam,
  tried,
  fought(request) {
    spend(pace.fight);
    return quietly(request);
  },
};

/** The trials, once a day. */
async function goAdventuring(): Promise<void> {
  for (const [module, play] of Object.entries(adventures))
    if (level() >= levelOf(Number(module))) await play(adventurer);
}

const begin = now();
const report = (when: string) => {
  const fighters = best();
  const levels = fighters.map((hero) => `${starOf(hero)}★${hero.LvDefId}`).join(" ");
  console.log(
    `${when}: stage ${stage()}, ${heroes.size} heroes, team ${levels}, level ${level()}${hasSeat ? ", has a seat" : ""}`,
  );
};

for (const minutes of [5, 10, 15, 30]) {
  await visit(minutes);
  report(`after ${Math.round((now() - begin) / minute)} minutes`);
}
const days = Number(process.argv[2] ?? 7);
const firstDay = midnight(now());
for (let number = 1; number < days; number++) {
  for (const [hour, minutes] of visits) {
    const next = firstDay + number * day + hour * 3600;
    spend(Math.max(0, next - now()));
    await visit(minutes);
  }
  await goAdventuring();
  report(`day ${number + 1}`);
}
client.socket.close();
await server.end();
process.exit(0);
