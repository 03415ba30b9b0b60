/*
 * Sorts incoming chat messages into the lists of the ChatService and announces them. The channel
 * chooses the function that stores a message, and for system messages the type chooses again in a
 * second table. Events are dispatched even if the service is not loaded, in which case nothing is
 * stored. Notices and barrage comments bypass the tables.
 */
import { GameEvent } from "#declarations/GameEvent.ts";
import { ChatChannelType, ChatSystemType } from "#declarations/social.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceIfLoaded, type ServiceNamed } from "#shell/start/services.ts";
import { listen } from "./listen.ts";

export function listenToChat(): void {
  listen(code.PUSH_CHAT_S, ({ ChatMsg }) => onChat(ChatMsg));
  listen(code.PUSH_NOTIFICATION, (notice) => {
    serviceIfLoaded("ChatService")?.updateMarqueeArray(notice);
    EventMgr.dispatch(GameEvent.CHANNEL_TYPE_SYSTEM_LAMP);
  });
  listen(code.PUSH_BARRAGE, (comment) => EventMgr.dispatch(GameEvent.SHOW_NEW_BARRAGE_MESSAGE, comment));
}

type File = (lists: ServiceNamed<"ChatService">, message: HPChatMsg) => void;

/**
 * Named because both tables below share these functions: a system message of type world is stored
 * like one from the world channel.
 */
const inWorld: File = (lists, message) => lists.updateWorldChatArray(message);
const inGuild: File = (lists, message) => lists.updateUnionChatArray(message);
const acrossServers: File = (lists, message) => lists.updateCrossChatArray(message);

/** Stores a message by its channel. */
const files: { readonly [channel: number]: File | undefined } = {
  [ChatChannelType.world]: inWorld,
  [ChatChannelType.recruit]: inWorld,
  [ChatChannelType.union]: inGuild,
  [ChatChannelType.cross]: acrossServers,
  [ChatChannelType.province]: (lists, message) => lists.updateProvince(message),
  // A type without an entry is stored in no channel list, but onChat still adds it to the list of
  // all messages.
  [ChatChannelType.system]: (lists, message) => systemFiles[message.m_nType]?.(lists, message),
  [ChatChannelType.private](lists, message) {
    // The message must be in the array before the list of heads is rebuilt and the event goes out.
    lists.personChatArray.push(message);
    lists.getPersonHeadList();
    EventMgr.dispatch(GameEvent.GET_PERSONMESSAGE);
  },
};

const systemFiles: typeof files = {
  [ChatSystemType.world]: inWorld,
  [ChatSystemType.union]: inGuild,
  [ChatSystemType.cross]: acrossServers,
};

function onChat(message: HPChatMsg): void {
  const { m_nChannle: channle } = message;
  const lists = serviceIfLoaded("ChatService");
  if (lists) {
    files[channle]?.(lists, message);
    // Private messages stay out of the combined list.
    if (channle !== ChatChannelType.private) lists.updateAllChatArray(message);
  }
  // Comes last so that listeners find the message already stored. The payload's key keeps the
  // spelling channle.
  EventMgr.dispatch(GameEvent.NEW_CHAT, { channle, data: message });
}
