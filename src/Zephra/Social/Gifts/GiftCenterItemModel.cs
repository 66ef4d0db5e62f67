namespace Zephra.Social;

/// <summary>A row of the gift centre: a player, and his gift if there is one to open.</summary>
public sealed class GiftCenterItemModel(Profile? profile, IGiftPayload? payload)
{
    public IGiftPayload? Payload { get; set; } = payload;

    public Profile? Profile { get; } = profile;

    public bool HasGift() => Payload is not null;

    public void ClearGifting() => Payload = null;
}
