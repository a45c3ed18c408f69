import { useEffect, useRef, useState } from 'react';
import s from './word_box.module.css';

// In pixels of the box. Ways are those of one frame at 60 a second, whatever the screen's own rate.
const width = 280;
const height = 200;
const frame = 1000 / 60;
const burstTime = 1500;

interface ParticleModel {
  x: number;
  y: number;
  velocityX: number;
  velocityY: number;
  readonly color: string;
  readonly opacity: number;
  readonly radius: number;
}

const between = (min: number, max: number) => min + Math.random() * (max - min);

const createParticle = (): ParticleModel => ({
  x: between(0, width),
  y: between(0, height),
  velocityX: between(-0.45, 0.45),
  velocityY: between(-0.45, 0.45),
  color: `rgb(${[between(150, 255), between(150, 255), between(200, 255)].map(Math.floor)})`,
  opacity: between(0.4, 0.8),
  radius: between(1, 3),
});

function move(particle: ParticleModel, frames: number) {
  particle.x += particle.velocityX * frames;
  particle.y += particle.velocityY * frames;
}

function bounce(particle: ParticleModel) {
  const { x, y, velocityX, velocityY } = particle;
  if (x <= 0 || x >= width) particle.velocityX = Math.abs(velocityX) * (x <= 0 ? 1 : -1);
  if (y <= 0 || y >= height) particle.velocityY = Math.abs(velocityY) * (y <= 0 ? 1 : -1);
}

/** Sends it away from the middle of the box. */
function blowAway(particle: ParticleModel) {
  const x = particle.x - width / 2;
  const y = particle.y - height / 2;
  const distance = Math.hypot(x, y) || 1;
  particle.velocityX = (x / distance) * between(3, 8);
  particle.velocityY = (y / distance) * between(3, 8);
}

function paint(context: CanvasRenderingContext2D, particles: readonly ParticleModel[], opacity: number) {
  context.clearRect(0, 0, width, height);
  for (const { x, y, color, opacity: own, radius } of particles) {
    context.globalAlpha = own * opacity;
    context.fillStyle = color;
    context.beginPath();
    context.arc(x, y, radius, 0, 2 * Math.PI);
    context.fill();
  }
}

/** Particles that float in the box and hide what will stand there, until they are blown away. */
export function ParticlePainter({ isRevealing }: { isRevealing: boolean }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [particles] = useState(() => Array.from({ length: 200 }, createParticle));

  useEffect(() => {
    const context = canvas.current!.getContext('2d');
    if (!context) return;
    canvas.current!.width = width * devicePixelRatio;
    canvas.current!.height = height * devicePixelRatio;
    context.scale(devicePixelRatio, devicePixelRatio);
    if (matchMedia('(prefers-reduced-motion)').matches) return paint(context, particles, isRevealing ? 0 : 1);

    if (isRevealing) particles.forEach(blowAway);
    const start = performance.now();
    let last = start;
    let request = requestAnimationFrame(function step(now) {
      const frames = Math.max(0, Math.min(now - last, 100)) / frame; // after a pause they go on from where they were
      last = now;
      for (const particle of particles) {
        move(particle, frames);
        if (!isRevealing) bounce(particle);
      }
      const burst = isRevealing ? Math.min((now - start) / burstTime, 1) : 0;
      paint(context, particles, 1 - burst);
      if (burst < 1) request = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(request);
  }, [isRevealing, particles]);

  return <canvas ref={canvas} className={s.particles} aria-hidden />;
}
