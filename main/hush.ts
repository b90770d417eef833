/** Lets the adhan sound alone: the page's own players and other programs' media pause. */
import { execFile } from 'node:child_process'
import { win } from './window'

const LIMIT = 7500

/** Pauses whatever the system's media controls know to be playing, except this app. */
const WINDOWS = `
Add-Type -AssemblyName System.Runtime.WindowsRuntime
$asTask = [System.WindowsRuntimeSystemExtensions].GetMethods() | Where-Object {
  $_.Name -eq 'AsTask' -and $_.GetParameters().Count -eq 1 -and
  $_.GetParameters()[0].ParameterType.Name -eq 'IAsyncOperation\`1'
} | Select-Object -First 1
function Await($operation, $type) {
  $task = $asTask.MakeGenericMethod($type).Invoke($null, @($operation))
  if ($task.Wait(4000)) { $task.Result }
}
$type = [Windows.Media.Control.GlobalSystemMediaTransportControlsSessionManager, Windows.Media.Control, ContentType = WindowsRuntime]
$manager = Await ($type::RequestAsync()) $type
foreach ($session in $manager.GetSessions()) {
  if ($session.SourceAppUserModelId -match 'zarqen|electron') { continue }
  if ($session.GetPlaybackInfo().PlaybackStatus -eq 'Playing') { $null = Await ($session.TryPauseAsync()) ([bool]) }
}
`

/** The inner script is read only when the player runs, so one that is not installed does no harm. */
const MAC = ['Music', 'Spotify', 'Podcasts'].flatMap(player => [
  'try',
  `if application "${player}" is running then run script "tell application \\"${player}\\" to pause"`,
  'end try',
])

const COMMANDS: Partial<Record<NodeJS.Platform, { file: string; args: string[]; timeout: number }>> = {
  win32: {
    file: 'powershell.exe',
    args: [
      '-NoProfile',
      '-NonInteractive',
      '-WindowStyle',
      'Hidden',
      '-EncodedCommand',
      Buffer.from(WINDOWS, 'utf16le').toString('base64'),
    ],
    timeout: 7000,
  },
  darwin: { file: 'osascript', args: MAC.flatMap(line => ['-e', line]), timeout: 6000 },
}

/** Never fails, and never takes longer than the limit. */
export function hushAll(): Promise<void> {
  win?.webContents.send('desk:hush', null)
  const command = COMMANDS[process.platform]
  if (!command) return Promise.resolve()
  return new Promise(resolve => {
    const limit = setTimeout(resolve, LIMIT)
    const done = () => {
      clearTimeout(limit)
      resolve()
    }
    try {
      execFile(command.file, command.args, { windowsHide: true, timeout: command.timeout }, done)
    } catch {
      done()
    }
  })
}
