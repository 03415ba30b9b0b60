// The connection's own frames: heartbeat and errors.
import { optional, required } from "./message.ts";

/**
 * Field tables for traffic below the game's own messages: raw byte payloads, heartbeat, error and
 * handshake. The byte fields are opaque here, so their inner format is not described by these
 * tables.
 */
export const HPDataWarpper = () => ({
  Data: optional.bytes(1),
});
export interface HPDataWarpper extends ReturnType<typeof HPDataWarpper> {}

export const HPKeyExchange = () => ({
  Keys: optional.bytes(1),
});
export interface HPKeyExchange extends ReturnType<typeof HPKeyExchange> {}

export const HPHeartBeat = () => ({
  /** The server's current time, in seconds. */
  TimeStamp: optional.int32(1),
  Data: optional.bytes(2),
});
export interface HPHeartBeat extends ReturnType<typeof HPHeartBeat> {}

/**
 * All four fields are optional, so an error with a code but no ErrMsg is still valid.
 */
export const HPErrorCode = () => ({
  HpCode: optional.int32(1),
  ErrCode: optional.int32(2),
  ErrMsg: optional.string(3),
  ErrFlag: optional.int32(4),
});
export interface HPErrorCode extends ReturnType<typeof HPErrorCode> {}

/**
 * serverId must be present here but is optional in HandshakeResponse; a reader of the reply cannot
 * count on it.
 */
export const HandshakeRequest = () => ({
  serverId: required.uint32(1),
  ip: optional.string(2),
  port: optional.uint32(3),
});
export interface HandshakeRequest extends ReturnType<typeof HandshakeRequest> {}

export const HandshakeResponse = () => ({
  serverId: optional.uint32(1),
  result: optional.uint32(2),
});
export interface HandshakeResponse extends ReturnType<typeof HandshakeResponse> {}
