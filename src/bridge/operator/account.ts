import { channel, type NativeLogin } from "./channels.ts";

/**
 * The player's account, and what the operator knows about its history. Other fields of the operator's record are kept
 * as well.
 */
export interface PlayParameters {
  uid?: string | number;
  puid?: string | number;
  pid?: string | number;
  pkId?: string | number;
  channelid?: string | number;
  token?: string;
  refresh_token?: string;
  /** Whether the account is new. */
  is_new?: boolean;
  time?: number;
  [mark: string]: unknown;
}

/** The account's ids and token for this run. Changing the account restarts the game. */
export const account = {
  /** From the page's address; after the channel login, the operator's record. */
  play: null as PlayParameters | null,
  native: {} as NativeLogin,
  deviceId: "",
};

export function getPlayInfo(): PlayParameters {
  return (account.play ??= parsePlayParams());
}

function parsePlayParams(): PlayParameters {
  const { uid, puid, pid, token, t } = getSearchMap();
  const { native } = account;
  return { uid: uid || native.uid, puid, pid: pid || channel.pid, token: token || native.token, t };
}

/**
 * The parameters of the page's address. The address is decoded before it is split. If it is not encoded correctly, it
 * is used as it is.
 */
export function getSearchMap(query = globalThis.location?.search ?? ""): Record<string, string> {
  const map: Record<string, string> = Object.create(null);
  for (const [, key, value] of decoded(query).matchAll(/([^?&=]+)=([^?&=]*)/g)) map[key] = value;
  return { ...map };
}

/** Decodes a text from its URI encoding. If it is not encoded, it is returned unchanged. */
export function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
