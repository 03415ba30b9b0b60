import { day, midnight } from "#declarations/days.ts";
import { card } from "#assets/tables/card.ts";
import { mainFb } from "#assets/tables/mainFb.ts";
import { vipPrivilege } from "#assets/tables/vipPrivilege.ts";
import { ShowItemType } from "#declarations/items.ts";
import { getCardMaxLevel } from "#services/heroes/heroTables.ts";
import { turnActivity } from "#server/activities/calendar.ts";
import { provoke } from "#server/arena/rivals.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { winStages } from "#server/bosses/superBossProgress.ts";
import { moveClock, now } from "#server/core/time.ts";
import { give } from "#server/services/goods.ts";
import { giveDice } from "#server/dungeons/treasure.ts";
import { provoke as raid } from "#server/guild/townManor.ts";
import { addHeroes, needRoom } from "#server/heroes/heroes.ts";
import { sendMail } from "#server/social/mail.ts";
import { Place, searchTokens } from "#server/tasks/commission.ts";
import { leadTo } from "#server/tasks/tutorial.ts";
import { planPayment } from "#server/shop/payments.ts";
import { raiseVip } from "#server/shop/vip.ts";
import { unlockWeapons } from "#server/superWeapons/superWeapons.ts";
import { chaptersOf, tellChapters } from "#server/world/world.ts";

/** On this server, all players can use these commands. */
onEnter(({ jsonExt }) => void (jsonExt.gmtype = 1), Moment.server);

/** The highest count for things that are not money. */
const mostThings = 9999;
const longestAge = 365;
/**
 * The highest number of days by which the clock can be moved at once. The server has to compute all of them before it
 * can answer anyone.
 */
const mostDays = 30;
const mostRivals = 20;
const mostDeeds = 20;

const heroes = new Map(card.rows.map(({ id, initStar }) => [id, initStar]));

type Command = (player: Player, ...numbers: number[]) => void;

const commands: Readonly<Record<string, Command>> = {
  /** "s_add_10000_1002_5000": type, id and count. Experience (money 1004) raises the player's level. */
  add(player, type, itemID, count) {
    if (type !== ShowItemType.ItemType_1 && count > mostThings) refuse(ReturnCode.failed);
    if (type === ShowItemType.ItemType_3) needRoom(player, count);
    give(player, [{ type, itemID, count }]);
  },

  /** "s_addCard_10302_1_20_5": hero, count, level and star. The level is limited by the star. */
  addCard(player, hero, count, level, star) {
    const initStar = heroes.get(hero) ?? refuse(ReturnCode.failed);
    needRoom(player, count);
    const highest = getCardMaxLevel(hero, star || initStar);
    addHeroes(player, hero, count, { star, level: Math.max(1, Math.min(level, highest)) });
  },

  /** "s_weapons_5": unlocks the first super weapons without their tasks. */
  weapons(player, count) {
    unlockWeapons(player, count);
  },

  /** "s_stage_170": sets the present main stage. */
  stage(player, stage) {
    if (stage < 1 || stage > mainFb.rows.length) refuse(ReturnCode.failed);
    chaptersOf(player).ingFbId = stage;
    tellChapters(player);
  },

  /** "s_superBoss_13": wins the first stages of the super boss with all stars. */
  superBoss(player, count) {
    winStages(player, count, () => 3);
  },

  /** "s_vip_3": sets the VIP level. */
  vip(player, level) {
    const row = vipPrivilege.rows[level] ?? refuse(ReturnCode.failed);
    player.info.VipLevel = 0;
    raiseVip(player, row.needRechargeGold - player.info.vipExp);
  },

  /** "s_pay_60": the next payment takes this many seconds. With "s_pay_0" it fails. */
  pay(player, seconds) {
    planPayment(player, seconds);
  },

  /** "s_dice_30": gives this many ordinary and remote dice for the treasure board. */
  dice(player, count) {
    giveDice(player, count);
  },

  /** "s_tokens_6": does this many actions at each place that certainly has tokens for the commission. */
  tokens(player, deeds) {
    for (let deed = 0; deed < Math.min(deeds, mostDeeds); deed++)
      for (const place of [Place.dailyTasks, Place.planets]) searchTokens(player, place);
  },

  /** "s_mail_24_3": sends a mail of the table `MailIdConfig` with a value for its text and a gift. */
  mail(player, template, value) {
    sendMail(player, { template, values: [value, value], goods: "10000_1001_50,30000_20004_3" });
  },

  /** "s_rivals_3": this many people of the town attack the player in the arena. */
  rivals(player, count) {
    for (let rival = 0; rival < Math.min(count, mostRivals); rival++) provoke(player);
  },

  /** "s_raid_2": this many attack the player in the territory of the manor where the player has settled. */
  raid(player, count) {
    for (let rival = 0; rival < Math.min(count, mostRivals); rival++) raid(player);
  },

  /** "s_guide_9000": marks the tutorial as done up to this step. 99999 ends all of it. */
  guide(player, step) {
    leadTo(player, step);
  },

  /** "s_activity_403_1": starts an activity of the calendar for seven days. "s_activity_403_0" ends it. */
  activity(_player, id, isOn) {
    turnActivity(id, isOn > 0);
  },

  /**
   * "s_clock_90": moves the server's clock by this many minutes, for all players. A day has 1440; the most are 30
   * days.
   */
  clock(_player, minutes) {
    if (minutes > mostDays * 1440) refuse(ReturnCode.failed);
    moveClock(60 * minutes);
  },

  /** "s_time_2055": moves the clock forward to this time of day. */
  time(_player, clock) {
    const [hours, minutes] = [Math.floor(clock / 100), clock % 100];
    if (hours > 23 || minutes > 59) refuse(ReturnCode.failed);
    const left = midnight(now()) + 3600 * hours + 60 * minutes - now();
    moveClock(left > 0 ? left : left + day);
  },

  /** "s_age_6": from the next login on, the role is this many days older, and it is a login after a break. */
  age(player, days) {
    if (days > longestAge) refuse(ReturnCode.failed);
    player.info.genTime -= days * day;
    player.info.loginTime -= days * day;
  },
};

/** A command that is sent before the player has a name. It is run as soon as the player has one. */
const earlyWords = perPlayer((): string[] => []);
onEnter(
  (player) =>
    earlyWords(player)
      .splice(0)
      .forEach((text) => obey(player, text)),
  Moment.end,
);

/** Runs a command from the chat. Returns false if the text is not a command. */
export function obey(player: Player, text: string): boolean {
  const [, name, values] = /^s_([a-z]+)((?:_\d{1,9}){1,4})$/i.exec(text) ?? [];
  if (!name || !Object.hasOwn(commands, name)) return false;
  if (!player.hasRole) return earlyWords(player).push(text) > 0;
  if (player.jsonExt.gmtype !== 1) return false;
  const command = commands[name]!;
  const numbers = values!.slice(1).split("_").map(Number);
  if (numbers.length < command.length - 1) return false;
  command(player, ...numbers);
  return true;
}
