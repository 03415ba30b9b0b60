const mark = /\{([\p{L}\p{N}_]+)(?:=([^{}]*))?\}/gu;

/** The values for "{name=default}" in a text. Other braces are plain text. */
export class Variables {
  private readonly values = new Map<string, string>();

  /** Returns whether the value has changed. */
  set(name: string, value: string | number): boolean {
    const text = String(value);
    if (this.values.get(name) === text) return false;
    this.values.set(name, text);
    return true;
  }

  fillIn(text: string): string {
    return text.replace(
      mark,
      (whole, name: string, plain?: string) => this.values.get(name) ?? plain ?? whole,
    );
  }
}
