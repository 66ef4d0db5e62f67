/*
 * Brings the new order's id, without which CreateOrder fails.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class CreateOrderResponse : HttpResponseData
{
    public string? OrderId { get; set; }
}
