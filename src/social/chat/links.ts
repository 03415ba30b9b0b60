/*
 * Finds out what a tapped chat link refers to and opens it. followLink reads the target from the
 * link itself for system messages, or from the shares of the message for those of players. Both
 * ways give the same Target, whose type selects the handler in ways. A target that can't be read,
 * or a type without a handler, has no effect.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { ChatService } from "./ChatService.ts";
import { recordIn, type SharedHero, sharedHeroIn } from "./sharedHeroes.ts";

/** The target of a link in the chat. */
interface Target {
  /**
   * NaN if a system link names no type, and then no handler is found.
   */
  type: number;
  id: number;
  hero?: SharedHero;
}

export const isOfSystem = ({ m_nChannle: channel }: HPChatMsg) =>
  channel === ChatChannelType.system || channel === ChatChannelType.sytem_Lamp;

/** Opens the target of a tapped link. Does nothing if it doesn't exist. */
export function followLink(message: HPChatMsg, link: string): void {
  const target = isOfSystem(message) ? targetOfSystem(link) : targetOfPlayer(message, link);
  if (target) ways[target.type]?.(target, message);
}

/** Links in messages of the system contain their target. */
function targetOfSystem(link: string): Target | undefined {
  // A link that is no JSON record yields an empty object here, so the type becomes NaN and the tap
  // is ignored.
  const { type, id, config } = recordIn(link) ?? {};
  if (type === ChatShareType.guildRecuit) return undefined;
  return { type: Number(type), id: Number(id), hero: sharedHeroIn(config) };
}

/** Links in messages of players contain the index of a share. Only the system may use links of the kind `jump`. */
function targetOfPlayer({ m_sShareData }: HPChatMsg, link: string): Target | undefined {
  // A link such as "x" becomes NaN, which finds no share, just like an index beyond the end.
  const share = m_sShareData[Number(link)];
  if (!share || share.m_nType === ChatShareType.jump) return undefined;
  const { m_nType: type, m_nId, extraJson, extraJson2 } = share;
  // Invitations carry the guild in their JSON: {"id":"7"} gives 7. The conversion to a number
  // matters, since the handler compares it strictly with unionID.
  const id = type === ChatShareType.guildRecuit ? recordIn(extraJson)?.id : m_nId;
  return { type, id: Number(id), hero: sharedHeroIn(recordIn(extraJson2)) };
}

const ways: Readonly<Record<number, ((target: Target, message: HPChatMsg) => void) | undefined>> = {
  [ChatShareType.hero]({ type, id, hero }, message) {
    if (hero) ChatService.ins.LookShareHero(message, type, id, hero);
    else TipsViewSystem.show("不可查看");
  },
  [ChatShareType.equip]({ id }) {
    if (getItemConfig(id)) openScreen(WindowType.ItemTipsView, id, 1);
  },
  [ChatShareType.guildWar]({ id }) {
    // An id without a row in the table is ignored before the service is asked.
    if (!JsonTableMgr.getByKey(ConfigType.legionWarStronghold, id)) return;
    serviceNamed("GuildWarServices").openGuildWar(id);
  },
  [ChatShareType.guildRecuit]({ id }) {
    const { unionID } = MyData.user;
    // Only a player without a guild can apply. Members get a tip, which differs for their own
    // guild and another one.
    if (unionID) TipsViewSystem.show(lang(unionID === id ? 365 : 368));
    else serviceNamed("GuildService").appleGuild(id);
  },
  [ChatShareType.jump]({ id }) {
    const row = JsonTableMgr.getByKey(ConfigType.jumpbroadcast, id);
    if (row) UIUtils.openView(row.jumpId);
  },
};
