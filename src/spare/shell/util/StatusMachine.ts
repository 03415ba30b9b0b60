type Handler = () => void;

interface Handlers {
  begin?: Handler | null;
  end?: Handler | null;
  do?: Handler | null;
}

/** A named state, with functions for its beginning, its duration and its end. */
export class StatusMachine {
  private _state: string | null = null;
  private _beginHandler: Handler | null = null;
  private _endHandler: Handler | null = null;
  private readonly _funMap = new Map<string, Handlers>();
  private _doHandler: Handler | null = null;

  /** If a state is set without `doing`, it keeps the one of the previous state. */
  setStatus(state: string, begin?: Handler | null, end?: Handler | null, doing?: Handler | null): void {
    if (this._state !== null && this._state !== state) this.endStatus(this._state);
    this._state = state;
    this._beginHandler = begin ?? null;
    this._endHandler = end ?? null;
    this._doHandler = doing ?? this._doHandler;
    this.updateFunctionMap(state);
    this.startStatus(state);
    this.doStatus(state);
  }

  /** Assigns the present functions to a state. */
  updateFunctionMap(state: string): void {
    this._funMap.set(state, { begin: this._beginHandler, end: this._endHandler, do: this._doHandler });
  }

  reset(): void {
    this._state = null;
    this._beginHandler = this._endHandler = this._doHandler = null;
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
