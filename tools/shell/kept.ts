/** What has no visible effect without Electron: kept here, where tests read it and change it. */
import { EventEmitter } from 'node:events'
import type { Display, Menu, Point, Tray } from 'electron'

type Area = { x: number; y: number; width: number; height: number }

export const kept = {
  /** A test holds the reins: no outside network, nothing opened elsewhere. */
  driven: false,
  /** For a port of every outside host, the port on this machine that answers in its place. */
  outside: {} as Record<number, number>,
  /** Taken from the real screen unless a test names others. */
  displays: [] as Display[],
  cursor: { x: 0, y: 0 } as Point,
  idleSeconds: 0,
  /** Where the pages are told they are; refused when empty, the browser's own business when undefined. */
  position: undefined as { latitude?: number; longitude?: number; accuracy?: number } | undefined,
  /** Runs in every document before anything else. */
  firstScript: () => '',
  /** The program runs from a package, not from its sources. */
  packaged: false,
  loginItem: {} as { openAtLogin?: boolean; enabled?: boolean; args?: string[] },
  /** macOS asks the user before it starts a program at login, and he may refuse. */
  loginAllowed: true,
  /** How often the pages' store was to be written at once. The browser can't be told to. */
  flushes: 0,
  /** The arguments with which the program is to start again when it has ended. */
  relaunch: undefined as string[] | undefined,
  modelId: '',
  dockIcon: '',
  /** What the user tells macOS about the microphone. */
  microphone: true,
  /** What macOS keeps for the program. */
  userDefaults: {} as Record<string, unknown>,
  /** The system refuses an icon beside the clock. */
  trayless: false,
  trays: [] as (Tray & { tooltip: string; title: string; menu?: Menu })[],
  applicationMenu: null as Menu | null,
  shortcuts: new Map<string, () => void>(),
  /** Those that another program has taken before. */
  takenShortcuts: [] as string[],
  /** The user works in this program. Windows leaves the keys where he does. */
  inFront: true,
  /** Addresses handed to the system's browser. */
  opened: [] as string[],
  /** Further switches for the browser. */
  switches: [] as string[],
}

export const display = (id: number, bounds: Area, workArea = bounds) =>
  ({
    id,
    bounds,
    workArea,
    size: bounds,
    workAreaSize: workArea,
    scaleFactor: 1,
    rotation: 0,
  }) as unknown as Display

/** An event whose default action a listener may prevent. */
function preventable<T extends object>(more?: T) {
  const event = {
    ...more,
    defaultPrevented: false,
    preventDefault: () => void (event.defaultPrevented = true),
  }
  return event as T & { defaultPrevented: boolean; preventDefault(): void }
}

export class Events extends EventEmitter {
  /** Tells the listeners; false when one of them prevented the default. */
  allowed(name: string, more?: object, ...values: unknown[]) {
    const event = preventable(more)
    this.emit(name, event, ...values)
    return !event.defaultPrevented
  }
}
