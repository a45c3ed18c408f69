// Lengths are pixels of the box; velocities are for one frame at 60 a second, whatever the screen's own rate.

/** The box that hides the secret word; its style takes its measures from here. */
export const width = 280;
export const height = 200;
const frame = 1000 / 60;

export interface ParticleModel {
  x: number;
  y: number;
  velocityX: number;
  velocityY: number;
  readonly color: string;
  readonly opacity: number;
  readonly radius: number;
}

const between = (min: number, max: number) => min + Math.random() * (max - min);

export const createParticle = (): ParticleModel => ({
  x: between(0, width),
  y: between(0, height),
  velocityX: between(-0.45, 0.45),
  velocityY: between(-0.45, 0.45),
  color: `rgb(${[between(150, 255), between(150, 255), between(200, 255)].map(Math.floor)})`,
  opacity: between(0.4, 0.8),
  radius: between(1, 3),
});

export function move(particle: ParticleModel, time: number) {
  const frames = Math.min(time, 100) / frame; // after a pause they go on from where they were
  particle.x += particle.velocityX * frames;
  particle.y += particle.velocityY * frames;
}

/** Turns it round where it has reached an edge. */
export function bounce(particle: ParticleModel) {
  const { x, y, velocityX, velocityY } = particle;
  if (x <= 0 || x >= width) particle.velocityX = Math.abs(velocityX) * (x <= 0 ? 1 : -1);
  if (y <= 0 || y >= height) particle.velocityY = Math.abs(velocityY) * (y <= 0 ? 1 : -1);
}

/** Sends it away from the middle of the box. */
export function blowAway(particle: ParticleModel) {
  const x = particle.x - width / 2;
  const y = particle.y - height / 2;
  const distance = Math.hypot(x, y) || 1;
  particle.velocityX = (x / distance) * between(3, 8);
  particle.velocityY = (y / distance) * between(3, 8);
}
