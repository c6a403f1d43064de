import { drawPicture } from '../backend/pictures.ts';
import type { VideoAnswer } from '../modules/index.ts';

const base64Of = (dataUrl: string) => dataUrl.slice(dataUrl.indexOf(',') + 1);

async function paint(id: string, width = 720, height = 720) {
  const picture = new Image();
  picture.src = drawPicture(id);
  await picture.decode();
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  canvas.getContext('2d')!.drawImage(picture, 0, 0, width, height);
  return canvas;
}

/** Takes a sample photo. Returns the base64 data of a JPEG, as a phone's camera does. */
export async function photograph(id: string): Promise<string> {
  return base64Of((await paint(id)).toDataURL('image/jpeg', 0.8));
}

/** Records a video of two seconds: a sample picture, with a bar that grows along its lower edge. */
export async function film(id: string): Promise<VideoAnswer> {
  const canvas = await paint(id, 480, 480);
  const imageData = base64Of(canvas.toDataURL('image/jpeg', 0.8));
  const recorder = new MediaRecorder(canvas.captureStream(15));
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const ended = new Promise((done) => {
    recorder.onstop = done;
  });
  recorder.start();
  const brush = canvas.getContext('2d')!;
  for (let step = 0; step < 30; step++) {
    brush.fillStyle = `hsl(${step * 12} 60% 60%)`;
    brush.fillRect(0, 460, step * 16, 20);
    await new Promise((done) => setTimeout(done, 66));
  }
  recorder.stop();
  await ended;
  const reader = new FileReader();
  await new Promise((done) => {
    reader.onload = done;
    reader.readAsDataURL(new Blob(parts));
  });
  return {
    imageData,
    videoData: base64Of(String(reader.result)),
    videoName: `${id}.mp4`,
    duration: 2,
  };
}
