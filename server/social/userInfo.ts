/*
 * Manages how a player appears to others: title, portrait, frame, chat bubble and figure, and also
 * gift codes. What a player owns and wears is kept mostly in the player's json record, which gets
 * its defaults on entering; the other handlers rely on them. Requests check ownership first, then
 * change the record, and most changes are pushed to the client as the whole updated part in JSON.
 * Changes of level or VIP level bring new titles and decorations by themselves.
 */
import { chatbox } from "#assets/tables/chatbox.ts";
import { image } from "#assets/tables/image.ts";
import { Frame, picframe } from "#assets/tables/picframe.ts";
import { titles } from "#assets/tables/players/titles.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { addTraining } from "#server/battle/sides.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { give, show, take } from "#server/services/goods.ts";
import { onHero } from "#server/heroes/heroes.ts";
import { onChange, tell } from "#server/services/money.ts";

const { UpdatePlayerAttrType: Change } = Const_proto;

const everybodysBubble = chatbox.rows[0]!.id;
/** How many seconds each frame lasts. 0 means for ever. */
const timeOf = (frame: Frame) => picframe.rows[frame - 1]!.usetime;

// Only missing parts are filled in, so earlier choices stay, and the time of the feast frame runs
// from the first entry. Titles reached meanwhile are added without a push.
onEnter((player) => {
  const { info, json } = player;
  info.picframeID ||= Frame.everybodys;
  json.picframe ??= { [Frame.everybodys]: 0, [Frame.feast]: now() + timeOf(Frame.feast) };
  json.chatBubble ??= { currBubble: everybodysBubble, bubbleMap: { [everybodysBubble]: 0 } };
  json.appearance ??= { wear: 1, activations: [1] };
  reachTitles(player);
}, Moment.server);

// Titles

/** Gives a player all titles whose conditions are met. Returns the new ones. */
function reachTitles({ info, json }: Player): number[] {
  const { get_titles: owned } = json.titleInfo as { get_titles: number[] };
  // A title without terms asks for an infinite level, so it is never reached here and has to come
  // from giveTitle. With terms of only vip 3, the level counts as 0 and VIP level 3 is enough.
  const reached = titles.filter(({ id, terms }) => {
    const { level = 0, vip = 0 } = terms ?? { level: Infinity };
    return info.level >= level && info.VipLevel >= vip && !owned.includes(id);
  });
  const ids = reached.map(({ id }) => id);
  // This extends the stored list itself, so nothing has to be written back.
  owned.push(...ids);
  return ids;
}

const forEver = 0;
const itemOf = (id: number) => ({ id, timeType: forEver });

function awardTitles(player: Player): void {
  const ids = reachTitles(player);
  if (ids.length) player.push(HP_proto.code.GAME_TITLE_ADD_S, { items: ids.map(itemOf) });
}
onChange(Change.UPDATE_PALYER_LEVEL_UPDATE, awardTitles);
onChange(Change.UPDATE_VIP_LEVEL_UPDATE, awardTitles);

/** Gives a title that only one player can have at a time. */
export function giveTitle(player: Player, id: number): void {
  player.json.titleInfo.get_titles.push(id);
  player.push(HP_proto.code.GAME_TITLE_ADD_S, { items: [itemOf(id)] });
}

/**
 * If the title is being worn, it is also taken off, and its bonuses end with it. The list is
 * replaced by a new one, so don't hold on to the old array.
 */
export function takeTitle(player: Player, id: number): void {
  const { titleInfo } = player.json;
  titleInfo.get_titles = titleInfo.get_titles.filter((title: number) => title !== id);
  if (titleInfo.current_title === id) titleInfo.current_title = 0;
  tell(player, Change.UPDATE_TITLE_INFO, JSON.stringify(titleInfo));
}

/** The player's present title strengthens all heroes in fights. */
addTraining(({ json }) => bonusesIn(titles.find(({ id }) => id === json.titleInfo.current_title)?.bonuses));

inform(HP_proto.code.GAME_TITLE_LIST_C, ({ json: { titleInfo } }) => ({
  items: titleInfo.get_titles.map(itemOf),
  useId: titleInfo.current_title,
}));

answer(HP_proto.code.GAME_TITLE_USE_C, ({ json: { titleInfo } }, { id }) => {
  // An id of 0 passes without a check: it takes the present title off.
  if (id && !titleInfo.get_titles.includes(id)) refuse(ReturnCode.failed);
  titleInfo.current_title = id;
  return { id };
});

// Heads

onHero((player, head) => {
  const heads: number[] = player.json.headIDMap;
  // Further copies of a hero change nothing and push nothing.
  if (heads.includes(head)) return;
  heads.push(head);
  tell(player, Change.UPDATE_HEADS_VALUE, JSON.stringify(heads));
});

answer(HP_proto.code.CHANGE_HEAD_C, ({ info, json }, { newHead }) => {
  if (!json.headIDMap.includes(newHead)) refuse(ReturnCode.failed);
  info.head = newHead;
});

// Frames and bubbles. For each one the player has, the time of its end is stored, or 0 for never

type Ends = Record<number, number>;

/**
 * Expired entries stay in the record, so being listed isn't enough. With { 1: 0, 10: 500 } at time
 * 600, the player has 1 but neither 10 nor 3.
 */
const has = (ends: Ends, id: number) => id in ends && (ends[id] === 0 || ends[id]! > now());

/** The decorations that come with this VIP level. */
const honoured = { vip: 6, bubble: 101 };

onChange(Change.UPDATE_VIP_LEVEL_UPDATE, (player) => {
  const { info, json } = player;
  // The frame stands for both decorations: whoever has it already gets neither again.
  if (info.VipLevel < honoured.vip || has(json.picframe, Frame.honoured)) return;
  giveFrame(player, Frame.honoured);
  json.chatBubble.bubbleMap[honoured.bubble] = 0;
  tell(player, Change.UPDATE_CHAT_BUBBLE, JSON.stringify(json.chatBubble));
});

/** Gives a frame. If the player already has it, its full time starts again. */
export function giveFrame(player: Player, frame: Frame): void {
  const { info, json } = player;
  // A frame that is owned for ever has no time to start again.
  if (json.picframe[frame] === 0) return;
  const time = timeOf(frame);
  // A time of 0 stays 0, meaning for ever, and isn't turned into an end that is now.
  json.picframe[frame] = time && now() + time;
  tell(player, Change.UPDATE_PICFRAME_DATA, JSON.stringify(json.picframe));
  tell(player, Change.UPDATE_GET_PICFRAMEID, frame);
  // A worn frame has its end copied into the player's info, so it must be put on again to get the
  // new end and a new timer.
  if (info.picframeID === frame) wearFrame(player, frame);
}

/**
 * The frame must already be in the record, because its end is read from there. The timer acts only
 * if the same frame with the same end is still worn: after a renewal or a change of frame, the
 * older timer does nothing. The frame that everybody has ends at 0, so falling back to it sets no
 * further timer.
 */
function wearFrame(player: Player, frame: number): void {
  const { info, json } = player;
  const end: number = json.picframe[frame];
  info.picframeID = frame;
  info.picframeTime = end;
  tell(player, Change.UPDATE_PICFRAME_TIME_UPDATE, end);
  tell(player, Change.UPDATE_PICFRAME_ID_UPDATE, frame);
  // When the time is over, others no longer see it, even if the player is offline.
  if (end)
    at(
      end,
      () => info.picframeID === frame && info.picframeTime === end && wearFrame(player, Frame.everybodys),
    );
}

answer(HP_proto.code.CHANGE_HEAD_FRAME_C, (player, { newHeadFrame }) => {
  if (!has(player.json.picframe, newHeadFrame)) refuse(ReturnCode.failed);
  wearFrame(player, newHeadFrame);
});

answer(HP_proto.code.CHANGE_CHAT_BOX, (player, { chatBox }) => {
  const { chatBubble } = player.json;
  if (!has(chatBubble.bubbleMap, chatBox)) refuse(ReturnCode.failed);
  chatBubble.currBubble = chatBox;
  tell(player, Change.UPDATE_CHAT_BUBBLE, JSON.stringify(chatBubble));
});

// The contact of the customer service. It is offered until the player hides it

const waved = new WeakSet<Player>();

// From VIP level 6, each change of the level offers the contact again until the player is in the
// set.
onChange(Change.UPDATE_VIP_LEVEL_UPDATE, (player) => {
  if (player.info.VipLevel >= honoured.vip && !waved.has(player))
    player.push(HP_proto.code.PUSH_RECHARGE_WINDOWS, {});
});

// Without void, the set itself would become the answer.
answer(HP_proto.code.SET_RECHARGE_WINDOWS, (player) => void waved.add(player));

// Figures

const [wear, unlock] = [1, 2];

// Buying a figure doesn't put it on; that takes a second request. Buying an owned figure or
// wearing one that isn't owned is refused.
answer(HP_proto.code.APPERAANCE_OP, (player, { id, type }) => {
  const { appearance } = player.json;
  const isOwned = appearance.activations.includes(id);
  if (type === wear && isOwned) appearance.wear = id;
  else if (type === unlock && !isOwned) {
    const { cost } = image.rows.find((row) => row.id === id) ?? refuse(ReturnCode.failed);
    // The price is taken first, so a failed payment leaves the figure locked.
    take(player, cost);
    appearance.activations.push(id);
  } else refuse(ReturnCode.failed);
  tell(player, Change.UPDATE_APPEARANCE_DATA, JSON.stringify(appearance));
});

// Gift codes. Each player can use each code once

const gifts: Readonly<Record<string, string>> = {
  HERO666: "10000_1001_500,10000_1002_100000,30000_20004_10",
  VIP888: "10000_1001_888,30000_2065_10",
};

const usedBy = perPlayer(() => new Set<string>());

answer(HP_proto.code.USE_CDK_C, (player, { cdkey: Cdkey }) => {
  const code = Cdkey.toUpperCase();
  const used = usedBy(player);
  // Unknown and used codes get the same refusal.
  if (!Object.hasOwn(gifts, code) || used.has(code)) refuse(ReturnCode.wrongCode);
  used.add(code);
  const ShowItems = give(player, gifts[code]!);
  show(player, ShowItems);
  // The code goes back as the player typed it, not in capitals.
  return { Cdkey, Status: 0, Reward: { ShowItems } };
});
