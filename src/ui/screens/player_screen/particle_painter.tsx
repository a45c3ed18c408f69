import { useEffect, useRef, useState } from 'react';
import { blowAway, bounce, createParticle, height, move, type ParticleModel, width } from './particles';
import s from './word_box.module.css';

const burstTime = 1500;

/** Particles that float in the box until they are blown away. */
export function ParticlePainter({ isRevealing }: { isRevealing: boolean }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [particles] = useState(() => Array.from({ length: 200 }, createParticle));

  useEffect(() => {
    const element = canvas.current!; // a last frame may come when the canvas has left the page
    const show = (opacity: number) => paint(element, particles, opacity);
    if (matchMedia('(prefers-reduced-motion)').matches) return show(isRevealing ? 0 : 1);

    if (isRevealing) particles.forEach(blowAway);
    const start = performance.now();
    let last: number | undefined;
    let request = requestAnimationFrame(function step(now) {
      const burst = isRevealing ? Math.min((now - start) / burstTime, 1) : 0;
      // Making the canvas ready takes a moment: the screen is shown without the particles first.
      if (last !== undefined) {
        for (const particle of particles) {
          move(particle, now - last);
          if (!isRevealing) bounce(particle);
        }
        show(1 - burst);
      }
      last = now;
      if (burst < 1) request = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(request);
  }, [isRevealing, particles]);

  return <canvas ref={canvas} className={s.particles} aria-hidden />;
}

function paint(canvas: HTMLCanvasElement, particles: readonly ParticleModel[], opacity: number) {
  const context = canvas.getContext('2d');
  if (!context) return;
  fitToScreen(canvas, context);
  context.clearRect(0, 0, width, height);
  for (const { x, y, color, opacity: own, radius } of particles) {
    context.globalAlpha = own * opacity;
    context.fillStyle = color;
    context.beginPath();
    context.arc(x, y, radius, 0, 2 * Math.PI);
    context.fill();
  }
}

/** Gives the canvas as many dots as the screen has in its place. */
function fitToScreen(canvas: HTMLCanvasElement, context: CanvasRenderingContext2D) {
  const dots = Math.round(width * devicePixelRatio);
  if (canvas.width === dots) return;
  canvas.width = dots;
  canvas.height = Math.round(height * devicePixelRatio);
  context.scale(devicePixelRatio, devicePixelRatio);
}
