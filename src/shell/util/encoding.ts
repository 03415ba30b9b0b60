/**
 * Turns values into JSON text and Unicode text into Base64, and back.
 */
export function json_encode(value: unknown): string {
  return JSON.stringify(value);
}

export function json_decode(text: string): any {
  return JSON.parse(text);
}

export function base64_encode(text: string): string {
  const bytes = new TextEncoder().encode(text);
  // `btoa` throws on characters above 255, so each UTF-8 byte becomes one character.
  return btoa(Array.from(bytes, (byte) => String.fromCodePoint(byte)).join(""));
}

export function base64_decode(text: string): string {
  return new TextDecoder().decode(Uint8Array.from(atob(text), (letter) => letter.codePointAt(0)!));
}
