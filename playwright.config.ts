import { accessSync, constants } from 'node:fs';
import path from 'node:path';
import { defineConfig } from '@playwright/test';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const onPath = (process.env.PATH ?? '')
  .split(path.delimiter)
  .flatMap(dir => names.map(name => path.join(dir, name)))
  .find(file => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });

export default defineConfig({
  testDir: 'journeys',
  fullyParallel: true,
  workers: 4,
  use: {
    baseURL: 'http://localhost:18085',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    launchOptions: {
      executablePath: process.env.CHROMIUM || onPath,
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
      ],
    },
  },
  webServer: {
    command: 'npm start',
    url: 'http://localhost:18085',
    env: { PORT: '18085' },
    timeout: 600_000,
    gracefulShutdown: { signal: 'SIGTERM', timeout: 3000 },
  },
});
