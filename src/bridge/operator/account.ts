import { channel, type NativeLogin } from "./channels.ts";

/** Who plays and what the operator knows of the account's history. Other fields of the operator's record stay in it. */
export interface PlayParameters {
  uid?: string | number;
  puid?: string | number;
  pid?: string | number;
  pkId?: string | number;
  channelid?: string | number;
  token?: string;
  refresh_token?: string;
  /** A newly registered account. */
  is_new?: boolean;
  time?: number;
  [mark: string]: unknown;
}

/** The account's ids and token for this run. A new account means a new run. */
export const account = {
  /** From the page's address, and after the channel login the operator's record. */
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
 * The parameters of the page's address. It is decoded before it is taken apart; one that is no proper encoding is taken
 * as it stands.
 */
export function getSearchMap(query = globalThis.location?.search ?? ""): Record<string, string> {
  const map: Record<string, string> = Object.create(null);
  for (const [, key, value] of decoded(query).matchAll(/([^?&=]+)=([^?&=]*)/g)) map[key] = value;
  return { ...map };
}

/** A text out of its URI encoding, or the text itself when it is in none. */
export function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
