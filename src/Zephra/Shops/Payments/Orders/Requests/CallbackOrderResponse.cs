/*
 * Gives CallbackOrderRequest a response type that adds no values.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class CallbackOrderResponse : HttpResponseData;
