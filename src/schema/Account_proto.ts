// Account servers and the creation of ids, between servers. The client uses none of it.
import { optional, required } from "./message.ts";

export enum idType {
  player = 1,
  alliance = 2,
}

/**
 * The function gives the fields with their numbers on the wire, and the interface takes its type
 * from it, so a field is only edited once.
 */
export const LoginAccountServerReq = () => ({
  serverid: required.int32(1),
});
export interface LoginAccountServerReq extends ReturnType<typeof LoginAccountServerReq> {}

export const LoginAccountServerResp = () => ({
  status: required.bool(1),
});
export interface LoginAccountServerResp extends ReturnType<typeof LoginAccountServerResp> {}

export const GenerateIdReq = () => ({
  type: required.int32(1),
  name: required.string(2),
  playerid: optional.int32(3),
});
export interface GenerateIdReq extends ReturnType<typeof GenerateIdReq> {}

/**
 * Repeats the request's fields beside the new id, but name and playerid move to 3 and 4, so the
 * two layouts can't be swapped.
 */
export const GenerateIdResp = () => ({
  type: required.int32(1),
  resultId: required.int32(2),
  name: required.string(3),
  playerid: optional.int32(4),
});
export interface GenerateIdResp extends ReturnType<typeof GenerateIdResp> {}
