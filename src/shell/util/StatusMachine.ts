type Handler = () => void;

interface Handlers {
  begin?: Handler | null;
  end?: Handler | null;
  do?: Handler | null;
}

/** A named state, with something to do when it begins, while it holds and when it ends. */
export class StatusMachine {
  private _state: string | null = null;
  private readonly _funMap = new Map<string, Handlers>();
  private _doHandler: Handler | null = null;

  /** A state that is set without something to do goes on with what the one before did. */
  setStatus(state: string, begin?: Handler | null, end?: Handler | null, doing?: Handler | null): void {
    if (this._state !== null && this._state !== state) this.endStatus(this._state);
    this._state = state;
    this._doHandler = doing ?? this._doHandler;
    this._funMap.set(state, { begin, end, do: this._doHandler });
    this.startStatus(state);
    this.doStatus(state);
  }

  reset(): void {
    this._state = null;
    this._doHandler = null;
    this._funMap.clear();
  }

  startStatus(state: string): void {
    this._funMap.get(state)?.begin?.();
  }

  doStatus(state: string): void {
    this._funMap.get(state)?.do?.();
  }

  endStatus(state: string): void {
    this._funMap.get(state)?.end?.();
  }
}
