const { TestEnvironment } = require('jest-environment-node');

// A worker needn't tidy up the memory of all its tests before it gives that back.
process.once('beforeExit', () => process.exit());

/**
 * Node's environment, in which timers end with the test file that set them. A request that a test left unanswered
 * would hold the worker until its time-out.
 */
module.exports = class extends TestEnvironment {
  timers = [];

  constructor(...given) {
    super(...given);
    // Proxies, because fake timers and Node's own modules look for properties of the functions.
    for (const name of ['setTimeout', 'setInterval'])
      this.global[name] = new Proxy(this.global[name], {
        apply: (set, self, values) => {
          const timer = Reflect.apply(set, self, values);
          // One that has run needn't be kept.
          this.timers.push(new WeakRef(timer));
          return timer;
        },
      });
  }

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer.deref());
    await super.teardown();
  }
};
