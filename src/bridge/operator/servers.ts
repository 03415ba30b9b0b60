import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { log } from "#shell/util/log.ts";
import { account, getPlayInfo } from "./account.ts";
import { channel } from "./channels.ts";
import { refreshToken, tokenIsOld } from "./login.ts";
import { alert } from "./page.ts";
import { submitData } from "./reports.ts";
import { ask, Refusal } from "./requests.ts";

export enum ServerStatus {
  fresh = 1,
  normal,
  busy,
  maintenance,
}

/** A game server in the operator's lists. */
export interface ServerEntry {
  sid: number | string;
  name: string;
  addr: string;
  port: number;
  status: ServerStatus;
  /** In seconds. For a server under maintenance it is the time at which it will open. */
  time?: number | string;
}

export interface Notice {
  id?: number | string;
  /** A single text, or several with titles. */
  content?: string | { title: string; content: string }[];
}

/** The servers that are shown to an account. */
export interface PlayerServers {
  /** Servers on which the account has played. */
  recent?: ServerEntry[];
  /** The newest page of the complete list. */
  lpage?: ServerEntry[];
  /** The highest server number. */
  maxid?: number;
  notice?: Notice;
  whitelist?: number | string;
}

/** The game server, and the account to log in with. */
interface LoginResult {
  proxy: string;
  port: number;
  uid: string | number | undefined;
  isNewUser: boolean;
  guide: 0;
  editor: 0;
  sid: number | string;
  sname: string;
}

/** The number of servers on a page of the complete list. */
export const pageLength = 20;

/** The notice that came with the last list of servers. */
export const news: { notice?: Notice } = {};

/** If the token is too old, it is renewed once. Throws if the operator refuses the request. */
export async function getPlayServerList(token: string | undefined, _type?: number): Promise<PlayerServers> {
  const request = (token?: string) => ask<PlayerServers>("getPlayServerList", { token, ...channel.lists });
  let reply = await request(token);
  if (reply.code === tokenIsOld) {
    await refreshToken();
    reply = await request(getPlayInfo().token);
  }
  if (reply.code !== 0 || !reply.data) throw new Refusal(reply.code);
  return reply.data;
}

export async function getServerList(
  token: string | undefined,
  page: number,
  pageSize = 10,
): Promise<ServerEntry[]> {
  if (!token) log("token 异常");
  const fields = { ...channel.lists, token: token || "0", page, page_size: pageSize };
  const { code, msg, data } = await ask<ServerEntry[]>("getServerList", fields);
  if (code !== 0 || !Array.isArray(data)) throw new Refusal(code, msg);
  return data;
}

/**
 * The server to enter next, or 0. It is stored when the player changes the server, and removed when a server has let
 * the player in.
 */
function markedServer(): number {
  return Number(GameLocalStorage.getCommon(GameLocalStorage.changeRole)) || 0;
}

export function forgetMarkedServer(): void {
  GameLocalStorage.saveCommon(GameLocalStorage.changeRole, "0");
}

export const timeOf = ({ time }: ServerEntry) => Number.parseInt(String(time), 10) || 0;

/**
 * Chooses a server for the player: the one to which he wants to change, or the one where he played last, or the newest
 * one.
 */
export async function chooseServer({
  recent = [],
  lpage = [],
}: PlayerServers): Promise<ServerEntry | undefined> {
  const marked = markedServer();
  const isMarked = ({ sid }: ServerEntry) => Number(sid) === marked;
  const last = recent.toSorted((a, b) => timeOf(b) - timeOf(a))[0] ?? lpage.at(-1);
  if (!marked) return last;
  return [...recent, ...lpage].find(isMarked) ?? (await pageOf(marked)).find(isMarked) ?? last;
}

async function pageOf(server: number): Promise<ServerEntry[]> {
  const page = Math.ceil((server % 10_000) / pageLength);
  return getServerList(getPlayInfo().token, page, pageLength).catch(() => []);
}

/** The server for the start screen. Undefined if there is none, true if the lists cannot be loaded. */
export async function checkGameServices(): Promise<ServerEntry | undefined | true> {
  try {
    const servers = await getPlayServerList(getPlayInfo().token, 1);
    MyConfig.isWhiteList = Number(servers.whitelist) === 1;
    takeNews(servers);
    return await chooseServer(servers);
  } catch (reason) {
    log("The servers could not be listed:", reason);
    return true;
  }
}

/** The data for entering the game server that the account's lists name now. */
export async function login(_server?: number): Promise<LoginResult> {
  const { uid, token } = getPlayInfo();
  const servers = await getPlayServerList(token, 1).catch((refusal: Refusal) => {
    alert(`错误类型:${refusal.code},请刷新游戏或联系客服`);
    throw refusal;
  });
  void submitData(40, { serverId: 0, uid, serverName: undefined, roleSex: 1 });
  takeNews(servers);
  const server = await chooseServer(servers);
  if (!server) throw new Error("There is no game server");
  return {
    proxy: server.addr,
    port: server.port,
    uid: account.play?.uid,
    isNewUser: !servers.recent?.length,
    guide: 0,
    editor: 0,
    sid: server.sid,
    sname: server.name,
  };
}

function takeNews({ notice }: PlayerServers): void {
  if (notice) news.notice = notice;
}

/** Reports to the operator which role has entered a server. */
export async function loginGame(
  token: string | undefined,
  server: number,
  role: number,
  name: string,
): Promise<void> {
  await ask("login", { token, server_id: server, role_id: role, role_name: name });
}

export async function getServerTick(token: string | undefined, server: number): Promise<unknown> {
  const { code, msg, data } = await ask("getServerTick", { token, server_id: server });
  if (code !== 0) throw new Refusal(code, msg);
  return data;
}
