interface RequestOption {
  match(address: string): boolean;
  redirect(address: string): string;
}

/** Lets the surrounding app replace some addresses with files of its own. */
export class HybirdVersionController implements RequestOption {
  private option: RequestOption = this;

  overrideRequest(option: RequestOption): void {
    this.option = option;
  }

  match(_address: string): boolean {
    return false;
  }

  redirect(_address: string): string {
    return "";
  }

  getVirtualUrl(address: string): string {
    return this.option.match(address) ? this.option.redirect(address) : address;
  }
}
