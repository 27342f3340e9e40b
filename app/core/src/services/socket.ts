import { Socket as Connection, type Channel, type Push, type PushStatus } from 'phoenix';
import { config } from '../config';
import { log } from './logger';
import { messages } from '../utils/messages';

export type { Channel };

/** How long a join waits for the connection to open. */
const OPENING_LIMIT_MS = 10_000;

type Answer = { status: PushStatus; response: { error?: unknown } | undefined };

/** The first answer alone: the protocol client tells a join's again after every reconnection. */
const answerTo = (push: Push) =>
  new Promise<Answer>((resolve) => {
    for (const status of ['ok', 'error', 'timeout'] as const)
      push.receive(status, (response) => resolve({ status, response }));
  });

/** The one connection to the unit's hub, in the Phoenix channels protocol. */
class DeviceSocket {
  private address = config.SOCKET_URL;
  private token = '';
  private connection: Connection | undefined;
  private channels = new Map<string, Channel>();

  url(address: string): void {
    this.address = address;
  }

  /**
   * Opens the connection. A new token closes it and opens it again; the channels join again by themselves and keep
   * their listeners.
   */
  async connect(token: string): Promise<void> {
    const connection = this.getConnection();
    const isAlive = connection.isConnected() || connection.connectionState() === 'connecting';
    if (isAlive && token === this.token) return;
    this.token = token;
    log('connecting to the socket');
    connection.disconnect();
    connection.connect();
  }

  /** Also forgets the channels: the next resident has a hub of their own. */
  disconnect(): void {
    this.connection?.disconnect();
    this.connection = undefined;
    this.channels.clear();
  }

  async joinChannel(topic: string): Promise<Channel> {
    await this.waitUntilOpen();
    const channel = this.getChannel(topic);
    if (channel.state !== 'closed') throw new Error('already joined');
    const { status, response } = await answerTo(channel.join());
    if (status === 'ok') return channel;
    channel.leave(); // or the client would go on trying
    throw status === 'timeout' ? new Error('timed out') : response;
  }

  async leaveChannel(topic: string): Promise<void> {
    const channel = this.findChannel(topic);
    if (!channel) return;
    const { status, response } = await answerTo(channel.leave());
    if (status === 'error') throw response;
  }

  /** Gives the hub's answer to a command. */
  async pushMessage(topic: string, payload: object): Promise<unknown> {
    const channel = this.findChannel(topic);
    if (!channel) throw new Error(messages.noSocketChannelFound);
    const { status, response } = await answerTo(channel.push('command', payload));
    if (status === 'timeout') throw new Error(messages.genericTimedOutMessage);
    if (status === 'error') throw response;
    if (response?.error) throw response.error;
    return response;
  }

  /** The topic's channel, made but not joined when there is none yet. */
  getChannel(topic: string): Channel {
    const known = this.channels.get(topic);
    if (known) return known;
    const channel = this.getConnection().channel(topic);
    channel.onClose(() => {
      if (this.channels.get(topic) === channel) this.channels.delete(topic);
    });
    this.channels.set(topic, channel);
    return channel;
  }

  findChannel(topic: string): Channel | undefined {
    return this.channels.get(topic);
  }

  private getConnection(): Connection {
    if (!this.address)
      throw new Error(
        'Url must be set before initializing websocket. Set url like this: Socket.url(socketUrl)',
      );
    this.connection ??= new Connection(`${this.address}/device`, { params: () => ({ token: this.token }) });
    return this.connection;
  }

  private waitUntilOpen(): Promise<void> {
    const connection = this.getConnection();
    if (connection.isConnected()) return Promise.resolve();
    return new Promise((resolve, reject) => {
      const settle = (outcome: () => void) => {
        clearTimeout(limit);
        connection.off([opening]);
        outcome();
      };
      const opening = connection.onOpen(() => settle(resolve));
      const limit = setTimeout(() => settle(() => reject(new Error('timed out'))), OPENING_LIMIT_MS);
    });
  }
}

export const socket = new DeviceSocket();
