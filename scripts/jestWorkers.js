// Jest takes a worker for stuck that has not ended within half a second. One that ran the whole app needs longer than
// that to give back its memory.
const jestWorker = require('jest-worker');

const PATIENCE = 10_000;

jestWorker.Worker = class extends jestWorker.Worker {
  async end() {
    let forceExited = false;
    for (const worker of this._workerPool.getWorkers()) {
      const { forceExit } = worker;
      worker.forceExit = () => {
        const timer = setTimeout(() => {
          forceExited = true;
          forceExit.call(worker);
        }, PATIENCE);
        worker.waitForExit().then(() => clearTimeout(timer));
      };
    }
    await super.end();
    return { forceExited };
  }
};
