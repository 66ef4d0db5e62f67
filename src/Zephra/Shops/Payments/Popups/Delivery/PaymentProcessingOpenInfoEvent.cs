/*
 * Asks for the payment processing popup on a layer that the publisher chooses.
 */
namespace Zephra.Shops;

public sealed class PaymentProcessingOpenInfoEvent(string layer) : EventBase
{
    public string Layer { get; } = layer;
}
