namespace Vyx2.Rewards;

/// <summary>Shows the player rewards that wait for him, so that he can claim them.</summary>
/// <param name="type">Whether to show all rewards with one reason, or the items that the player has bought or redeemed.</param>
/// <param name="collectsType">The reason.</param>
public sealed class CollectsEvent(CollectsEventType type, string? collectsType = null) : EventBase
{
    public CollectsEventType Type { get; set; } = type;

    public string? CollectsType { get; } = collectsType;
}
