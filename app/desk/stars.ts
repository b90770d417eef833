/** A quiet starry sky, until a picture takes its place. */

const COUNT = 90

export function drawStars(canvas: HTMLCanvasElement) {
  const brush = canvas.getContext('2d')!
  const stars = Array.from({ length: COUNT }, () => ({
    x: Math.random(),
    y: Math.random() * 0.7,
    radius: 0.3 + Math.random() * 1.3,
    phase: Math.random() * 6,
  }))
  const cover = () => {
    canvas.width = innerWidth
    canvas.height = innerHeight
  }
  const frame = (time: number) => {
    if (canvas.hidden) return
    brush.clearRect(0, 0, canvas.width, canvas.height)
    brush.fillStyle = '#fff'
    for (const { x, y, radius, phase } of stars) {
      brush.globalAlpha = Math.max(0, 0.35 + 0.35 * Math.sin(time / 1400 + phase))
      brush.beginPath()
      brush.arc(x * canvas.width, y * canvas.height, radius, 0, 7)
      brush.fill()
    }
    requestAnimationFrame(frame)
  }
  cover()
  addEventListener('resize', cover)
  requestAnimationFrame(frame)
}
