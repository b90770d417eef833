/** The desktop around the windows: tray, menus, displays, power, shortcuts. Its values are kept. */
import { spawn } from 'node:child_process'
import type {
  GlobalShortcut,
  MenuItem,
  MenuItemConstructorOptions,
  NativeImage,
  Point,
  PowerMonitor,
  Menu as RealMenu,
  Tray as RealTray,
  Rectangle,
  Screen,
  Shell,
  SystemPreferences,
} from 'electron'
import { Events, kept } from './kept'

export class Menu {
  static buildFromTemplate = (items: MenuItemConstructorOptions[]) => new Menu(items) as unknown as RealMenu
  static setApplicationMenu(menu: RealMenu | null) {
    kept.applicationMenu = menu
  }

  items: MenuItem[]
  constructor(items: MenuItemConstructorOptions[]) {
    this.items = items.map(item => {
      const submenu = Array.isArray(item.submenu) ? new Menu(item.submenu) : item.submenu
      return { type: submenu ? 'submenu' : 'normal', ...item, submenu } as unknown as MenuItem
    })
  }
}

export class Tray extends Events {
  tooltip = ''
  title = ''
  menu?: RealMenu
  /** A test may place the icon. */
  bounds: Rectangle = { x: 0, y: 0, width: 0, height: 0 }

  constructor(readonly image: NativeImage | string) {
    super()
    if (kept.trayless) throw new Error('The system refuses the icon.')
    kept.trays.push(this as unknown as RealTray & Tray)
  }

  setToolTip(text: string) {
    this.tooltip = text
  }
  setTitle(text: string) {
    this.title = text
  }
  setImage() {}
  getBounds = () => this.bounds
  popUpContextMenu(menu?: RealMenu) {
    this.menu = menu
  }
  setContextMenu(menu: RealMenu | null) {
    this.menu = menu ?? undefined
  }
  destroy() {}
}

export const nativeImage = {
  createFromPath: (path: string) => {
    let template = false
    return {
      path,
      isEmpty: () => false,
      isTemplateImage: () => template,
      setTemplateImage: (on: boolean) => void (template = on),
    } as unknown as NativeImage
  },
}

const middle = ({ x, y, width, height }: Rectangle) => ({ x: x + width / 2, y: y + height / 2 })

/** How far a point lies outside an area. */
const away = ({ x, y, width, height }: Rectangle, point: Point) =>
  Math.hypot(
    Math.max(x - point.x, 0, point.x - x - width + 1),
    Math.max(y - point.y, 0, point.y - y - height + 1),
  )

class Displays extends Events {
  getAllDisplays = () => kept.displays
  getPrimaryDisplay = () => kept.displays[0]
  getCursorScreenPoint = () => kept.cursor
  getDisplayNearestPoint = (point: Point) =>
    kept.displays.reduce((a, b) => (away(b.bounds, point) < away(a.bounds, point) ? b : a))
  getDisplayMatching = (area: Rectangle) => this.getDisplayNearestPoint(middle(area))
}
export const screen = new Displays() as Displays & Pick<Screen, 'getAllDisplays' | 'getPrimaryDisplay'>

class Power extends Events {
  getSystemIdleState = (threshold: number) => (kept.idleSeconds < threshold ? 'active' : 'idle')
}
export const powerMonitor = new Power() as Power & Pick<PowerMonitor, 'getSystemIdleState'>

export const systemPreferences: Pick<SystemPreferences, 'askForMediaAccess' | 'setUserDefault'> = {
  askForMediaAccess: async () => kept.microphone,
  setUserDefault: (key, _type, value) => void Object.assign(kept.userDefaults, { [key]: value }),
}

export const globalShortcut: Pick<GlobalShortcut, 'register' | 'unregister' | 'unregisterAll'> = {
  register(keys, run) {
    if (kept.shortcuts.has(keys) || kept.takenShortcuts.includes(keys)) return false
    kept.shortcuts.set(keys, () => {
      kept.inFront = true
      run()
    })
    return true
  },
  unregister: keys => void kept.shortcuts.delete(keys),
  unregisterAll: () => kept.shortcuts.clear(),
}

const OPENERS: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
}

export const shell: Pick<Shell, 'openExternal'> = {
  async openExternal(url) {
    kept.opened.push(url)
    if (kept.driven) return
    const [command, ...args] = OPENERS[process.platform] ?? ['xdg-open']
    spawn(command, [...args, url], { stdio: 'ignore', detached: true })
      .on('error', () => {})
      .unref()
  },
}
