// The native side of expo-crypto's AES, over Node's.
const { createCipheriv, createDecipheriv, randomBytes } = require('node:crypto');

const NONCE = 12;
const TAG = 16;

class EncryptionKey {
  constructor(bytes) {
    this.buffer = bytes;
  }
  static generate = async () => new EncryptionKey(randomBytes(32));
  static import = async (text, encoding) => new EncryptionKey(Buffer.from(text, encoding));
  encoded = async encoding => this.buffer.toString(encoding);
}

class SealedData {
  constructor(bytes) {
    this.buffer = bytes;
  }
  static fromCombined(combined) {
    // Android takes only bytes here (AesCryptoModule.kt), although the types also allow base64.
    if (typeof combined === 'string' && process.env.EXPO_OS === 'android') throw new Error('Not a ByteArray');
    return new SealedData(Buffer.from(combined, 'base64'));
  }
  combined = async encoding => this.buffer.toString(encoding);
}

async function encryptAsync(bytes, key) {
  const nonce = randomBytes(NONCE);
  const cipher = createCipheriv('aes-256-gcm', key.buffer, nonce);
  return new SealedData(Buffer.concat([nonce, cipher.update(bytes), cipher.final(), cipher.getAuthTag()]));
}

async function decryptAsync({ buffer }, key) {
  const cipher = createDecipheriv('aes-256-gcm', key.buffer, buffer.subarray(0, NONCE));
  cipher.setAuthTag(buffer.subarray(-TAG));
  const plain = Buffer.concat([cipher.update(buffer.subarray(NONCE, -TAG)), cipher.final()]);
  // Older versions of Android size the result with room for the tag, and the library returns it whole (CipherExtensions.kt).
  return Uint8Array.from(
    Buffer.concat([plain], plain.length + (process.env.EXPO_OS === 'android' ? TAG : 0)),
  );
}

module.exports = { EncryptionKey, SealedData, encryptAsync, decryptAsync };
