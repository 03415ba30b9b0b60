import { ClientSettingType } from "#declarations/player.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/**
 * The time of the last private message that the player has read from each friend. The server stores it as a text like
 * "7_1798170000,9_…".
 */
const readTimes = (): Map<number, number> =>
  new Map(
    (MyData.getSetting(ClientSettingType.LETTERS_READ) || "")
      .split(",")
      .map((entry) => entry.split("_").map(Number) as [player: number, time: number]),
  );

const latestOf = (letters: readonly HPChatMsg[], writer: number) =>
  Math.max(0, ...letters.filter(({ m_nPlayerID }) => m_nPlayerID === writer).map(({ m_dtTime }) => m_dtTime));

export const hasUnread = (letters: readonly HPChatMsg[], writer: number): boolean =>
  latestOf(letters, writer) > (readTimes().get(writer) ?? 0);

/** Only keeps the times of players whose messages exist. */
export function markRead(letters: readonly HPChatMsg[], writer: number): void {
  const times = readTimes().set(writer, latestOf(letters, writer));
  const known = [...times].filter(([player]) => letters.some(({ m_nPlayerID }) => m_nPlayerID === player));
  MyData.saveSetting(ClientSettingType.LETTERS_READ, known.map((entry) => entry.join("_")).join());
}
