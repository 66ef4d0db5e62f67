/*
 * Gives the messenger a service type of its own, with ServiceBase's behaviour.
 */
using Zephra.Net;

namespace Zephra.Messenger;

public sealed class MessengerService : ServiceBase;
