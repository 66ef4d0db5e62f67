/*
 * Gives the messenger its own service type, adding nothing to ServiceBase.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed class MessengerService : ServiceBase;
