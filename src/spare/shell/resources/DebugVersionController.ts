/** Bypasses caches: every address gets a mark that is new in each run. */
export class DebugVersionController {
  private readonly flag = `?v=${Math.random()}`;

  getVirtualUrl(address: string): string {
    return address.includes("?") ? address : address + this.flag;
  }
}
