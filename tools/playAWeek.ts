/**
 * Simulates a sensible player on the trial server for some days and prints his progress: node tools/run.mjs
 * tools/playAWeek.ts [DAYS]. The server has its normal rules but a faster clock. Use it when you change the tables of
 * stages, prices or rewards.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { start } from "#server/main.ts";
import { bestPower } from "#server/services/power.ts";
import { goAdventuring } from "./player/adventures.ts";
import { takeSeat } from "./player/armySoul.ts";
import { collectFirstDays } from "./player/firstDays.ts";
import { equip, raiseLevels, raiseWeapon, visitGuild } from "./player/growth.ts";
import { favouriteCamp, recruit } from "./player/recruitment.ts";
import { openRedPackets } from "./player/redPackets.ts";
import { collect } from "./player/rewards.ts";
import { buyPieces, buySupplies } from "./player/shopping.ts";
import { SimulatedPlayer, starOf } from "./player/SimulatedPlayer.ts";
import { raiseStars } from "./player/stars.ts";
import { sendHeroes } from "./player/tavern.ts";

const minute = 60;
/** The hours at which the player comes each day, and for how many minutes. The first day begins with a whole hour. */
const visits = [
  [8, 15],
  [12.5, 15],
  [18, 20],
  [22, 20],
] as const;

const server = await start();
const player = await SimulatedPlayer.join(server.port);
const { client, account } = player;

/** Uses everything that he has to improve his team. */
async function prepare(): Promise<void> {
  await collect(player);
  await buySupplies(player);
  await recruit(player);
  await raiseStars(player);
  await raiseLevels(player);
  await equip(player);
  await raiseWeapon(player);
  await visitGuild(player);
  await buyPieces(player, favouriteCamp(player));
  await player.setTeam(FightTypeEnum.HOOK_BATTLE);
}

let lost = 0;
const power = () => bestPower(account, heroesOf(account).byId.values());

/** Fights until the time is over, or until he has lost and cannot get any stronger. */
async function visit(minutes: number): Promise<void> {
  const end = now() + minutes * minute;
  await sendHeroes(player);
  await collectFirstDays(client);
  await openRedPackets(client);
  await prepare();
  await takeSeat(player);
  for (let beaten = 0; now() < end && power() > 1.01 * beaten;) {
    const before = player.stage;
    if (!(await player.fought(client.ask(HP_proto.code.MAIN_FB_FIGHT_C, {})))) return;
    if (player.stage > before) continue;
    lost++;
    beaten = power();
    await prepare();
  }
}

const widths = [12, 8, 8, 14, 8, 8, 12];
const print = (cells: readonly (string | number)[]) =>
  console.log(cells.map((cell, column) => String(cell).padStart(widths[column]!)).join(""));

function report(when: string): void {
  const stars = player.best.map(starOf).join("");
  const [bars, diamonds] = [MoneyType.DIADOM, MoneyType.GOLD].map((id) => player.owns(id));
  print([when, player.stage, player.level, stars, lost, bars!, diamonds!]);
  lost = 0;
}

print(["", "stage", "level", "stars", "lost", "bars", "diamonds"]);
const begin = now();
for (const minutes of [5, 10, 15, 30]) {
  await visit(minutes);
  report(`${Math.round((now() - begin) / minute)} minutes`);
}
const days = Number(process.argv[2] ?? 7);
const firstDay = midnight(now());
for (let number = 1; number < days; number++) {
  for (const [hour, minutes] of visits) {
    player.spend(Math.max(0, firstDay + number * day + hour * 3600 - now()));
    await visit(minutes);
  }
  await goAdventuring(player);
  report(`day ${number + 1}`);
}
client.socket.close();
await server.end();
process.exit(0);
