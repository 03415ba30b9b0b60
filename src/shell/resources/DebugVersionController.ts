/** Keeps caches from answering: every address gets a mark that no run before has used. */
export class DebugVersionController {
  private readonly flag = `?v=${Math.random()}`;

  getVirtualUrl(address: string): string {
    return address.includes("?") ? address : address + this.flag;
  }
}
