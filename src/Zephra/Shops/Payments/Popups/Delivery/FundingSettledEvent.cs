/*
 * Carries a settled funding's payload to the handler that thanks the buyer.
 */
namespace Zephra.Shops;

public sealed class FundingSettledEvent(FundingSettledPayload payload) : EventBase
{
    public FundingSettledPayload Payload { get; } = payload;
}
