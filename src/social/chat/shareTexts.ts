import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ChatShareType } from "#declarations/social.ts";
import { escapeMarkup, parseMarkup } from "#engine/text/markup.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import type { ChatShareData, HPChatMsg } from "#schema/Chat_proto.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { recordIn } from "./sharedHeroes.ts";

/** The texts for things that players share in the chat: in the input, when they are sent, and when they are read. */

const { hero, equip, guildWar, guildRecuit } = ChatShareType;
const green = Color.dark.text_quality_green;
const help = "前往援助";

const strongholdOf = (id: unknown) => JsonTableMgr.getByKey(ConfigType.legionWarStronghold, id);

const link = (target: string, color: number, text: string) =>
  `<a href=${target}><font color=${color}>[${text}]</font></a>`;

/** The name and quality of a hero or item that can be shared. */
function thingOf(kind: number, id: unknown): { name: string; quality: number } | undefined {
  if (kind === hero) {
    const row = getConfigByDefId(Number(id));
    return row && { name: row.name, quality: row.initStar };
  }
  const row = kind === equip ? getItemConfig(Number(id)) : undefined;
  return row && { name: row.name, quality: row.color };
}

/** The id of the shared thing in the tables. */
export const thingIn = ({ m_nType, m_nId, extraJson }: ChatShareData): unknown =>
  m_nType === hero ? recordIn(extraJson)?.heroID : m_nId;

// While it is written

/** The text of a share in the stored message, with markup. */
export function composingForm(kind: number, id: number | string, text = ""): string {
  const thing = thingOf(kind, id);
  if (thing) {
    const { name, quality } = thing;
    const color = Color.itemColor[quality] ?? Color.light.text_quality_white;
    return link(`style:{type:${kind},id:${id},name:${name}}`, color, name);
  }
  if (kind === guildRecuit) return link(`style:{type:${kind},id:${id}}`, green, escapeMarkup(text));
  const stronghold = kind === guildWar && strongholdOf(id);
  if (!stronghold) return "";
  const target = `event:${JSON.stringify({ type: kind, id: Number(id), name: help })}`;
  return `${stronghold.level}级据点需要援助 ${link(target, Color.itemColor[2]!, help)}`;
}

/** The text of the same share in the input. */
export function plainForm(kind: number, id: number | string): string {
  const thing = thingOf(kind, id);
  if (thing) return `[${thing.name}]`;
  const stronghold = kind === guildWar && strongholdOf(id);
  return stronghold ? `${stronghold.level}级据点需要援助 [${help}]` : "";
}

/** Messages must be narrower than this. Latin letters count 1, others 2. */
const widest = 60;

const isNarrow = (letter: string) => letter <= "~" || (letter >= "\uff60" && letter <= "\uff9f");
const widthOf = (letters: string) =>
  [...letters].reduce((sum, letter) => sum + (isNarrow(letter) ? 1 : 2), 0);

/** The text that is sent. Placeholders replace the names of the shares, in their order. */
export const textToSend = (input: string, composed: string): string => cut(withPlaceholders(input, composed));

/** Whether the whole message can be sent. */
export function isSentWhole(input: string, composed: string): boolean {
  const text = withPlaceholders(input, composed);
  return cut(text) === text;
}

function withPlaceholders(input: string, composed: string): string {
  const names = parseMarkup(composed).map(({ text }) => text);
  let next = 0;
  return input.replace(/\[.*?\]/gs, (name) => (name === names[next] ? `\${${next++}}` : name));
}

function cut(text: string): string {
  let width = 0;
  let sent = "";
  // A placeholder must not be cut in the middle.
  for (const piece of text.match(/\$\{\d+\}|./gsu) ?? []) {
    width += widthOf(piece);
    if (width >= widest) break;
    sent += piece;
  }
  return sent;
}

// Reading messages

/**
 * The message as text with markup. Its links only contain the index of a share. The share itself is read from the
 * message and checked when the link is tapped.
 */
export function shownText({ m_strMsg, m_sShareData }: HPChatMsg): string {
  // Line breaks are replaced, so that a message takes no more room than its text.
  const filtered = GameUtils.filterString(m_strMsg).replace(/\s/g, " ");
  const links = new Map<number, string>();
  for (const [index, share] of m_sShareData.entries()) {
    const whole = wholeLine(share, index, filtered);
    if (whole) return whole;
    const thing = thingOf(share.m_nType, thingIn(share));
    if (thing)
      links.set(index, link(`event:${index}`, Color.itemColor[thing.quality - 1] ?? Color.white, thing.name));
  }
  if (!links.size) return escapeMarkup(filtered);
  if (!filtered) return [...links.values()].join(",");
  const pieces = filtered.split(/\$\{(\d+)\}/);
  return pieces
    .map((piece, at) => (at % 2 ? (links.get(Number(piece)) ?? "") : escapeMarkup(piece)))
    .join("");
}

/** Calls for help and invitations to a guild use the whole message. */
function wholeLine(share: ChatShareData, index: number, text: string): string | undefined {
  const target = `event:${index}`;
  if (share.m_nType === guildWar) {
    const stronghold = strongholdOf(share.m_nId);
    return stronghold && help + link(target, Color.itemColor[2]!, `${stronghold.level}级据点`);
  }
  if (share.m_nType !== guildRecuit || !recordIn(share.extraJson)) return undefined;
  return `<a href=${target}><u><font color=${green}>[${escapeMarkup(text)}]</font></u></a>`;
}
