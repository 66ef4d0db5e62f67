using Zephra.Shops;

namespace Zephra.Social;

/// <summary>The data of a gift; each step of sending or receiving it sets only some of the properties.</summary>
public interface IGiftPayload
{
    string? SenderProfileId { get; }

    string? ReceiverProfileId { get; }

    string? Message { get; }

    string? GiftId { get; }

    /// <summary>Identifies the gift to the service. It stays the same when the player tries again, so that he cannot give the item twice.</summary>
    string SendingId { get; }

    IItemRelation? ItemModel { get; }

    /// <summary>The service's answer; null until the gift was sent.</summary>
    GiveGiftPayload? GiveGiftPayload { get; }

    Task<Profile?> GetSenderProfile(CancellationToken token);

    Task<Profile?> GetReceiverProfile(CancellationToken token);
}
