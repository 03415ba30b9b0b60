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

/** What is shared in the chat, as texts: while it is written, as it is sent, and as it is read. */

const { hero, equip, guildWar, guildRecuit } = ChatShareType;
const green = Color.dark.text_quality_green;
const help = "前往援助";

const strongholdOf = (id: unknown) => JsonTableMgr.getByKey(ConfigType.legionWarStronghold, id);

const link = (target: string, color: number, text: string) =>
  `<a href=${target}><font color=${color}>[${text}]</font></a>`;

/** The name and quality of what can be put into a line. */
function thingOf(kind: number, id: unknown): { name: string; quality: number } | undefined {
  if (kind === hero) {
    const row = getConfigByDefId(Number(id));
    return row && { name: row.name, quality: row.initStar };
  }
  const row = kind === equip ? getItemConfig(Number(id)) : undefined;
  return row && { name: row.name, quality: row.color };
}

/** The id in the tables of what is shared. */
export const thingIn = ({ m_nType, m_nId, extraJson }: ChatShareData): unknown =>
  m_nType === hero ? recordIn(extraJson)?.heroID : m_nId;

// While it is written

/** A share as the line that is being written remembers it. */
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

/** The same as the input shows it. */
export function plainForm(kind: number, id: number | string): string {
  const thing = thingOf(kind, id);
  if (thing) return `[${thing.name}]`;
  const stronghold = kind === guildWar && strongholdOf(id);
  return stronghold ? `${stronghold.level}级据点需要援助 [${help}]` : "";
}

/** A line is narrower than this; letters of the Latin alphabet count half. */
const widest = 60;

const isNarrow = (letter: string) => letter <= "~" || (letter >= "\uff60" && letter <= "\uff9f");
const widthOf = (letters: string) =>
  [...letters].reduce((sum, letter) => sum + (isNarrow(letter) ? 1 : 2), 0);

/** The line as it is sent: placeholders stand for the names of the shares, in their order. */
export const textToSend = (input: string, composed: string): string => cut(withPlaceholders(input, composed));

/** Whether nothing of a line would be lost. */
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
  // A placeholder is there as a whole or not at all.
  for (const piece of text.match(/\$\{\d+\}|./gsu) ?? []) {
    width += widthOf(piece);
    if (width >= widest) break;
    sent += piece;
  }
  return sent;
}

// As it is read

/**
 * The line as marked-up text. A link holds nothing but the number of its share: whoever follows it finds the share in the
 * message and looks at it closely.
 */
export function shownText({ m_strMsg, m_sShareData }: HPChatMsg): string {
  // Nobody's line takes more room than its letters.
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

/** Calls for help and invitations to a guild are a line by themselves. */
function wholeLine(share: ChatShareData, index: number, text: string): string | undefined {
  const target = `event:${index}`;
  if (share.m_nType === guildWar) {
    const stronghold = strongholdOf(share.m_nId);
    return stronghold && help + link(target, Color.itemColor[2]!, `${stronghold.level}级据点`);
  }
  if (share.m_nType !== guildRecuit || !recordIn(share.extraJson)) return undefined;
  return `<a href=${target}><u><font color=${green}>[${escapeMarkup(text)}]</font></u></a>`;
}
