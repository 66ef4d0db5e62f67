using Zephra.Shops;

namespace Zephra.Social;

/// <summary>What is known of a gift at one step of its way.</summary>
public interface IGiftPayload
{
    string? SenderProfileId { get; }

    string? ReceiverProfileId { get; }

    string? Message { get; }

    string? GiftId { get; }

    /// <summary>Stays the same when the player tries once more, so that he cannot give twice.</summary>
    string SendingId { get; }

    IItemRelation? ItemModel { get; }

    /// <summary>The service's answer, once the gift was sent.</summary>
    GiveGiftPayload? GiveGiftPayload { get; }

    Task<Profile?> GetSenderProfile(CancellationToken token);

    Task<Profile?> GetReceiverProfile(CancellationToken token);
}
