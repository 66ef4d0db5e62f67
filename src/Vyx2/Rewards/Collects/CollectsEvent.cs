namespace Vyx2.Rewards;

/// <summary>Lets the player claim what waits for him.</summary>
/// <param name="type">Whether it is all of one reason, or what he has bought or redeemed.</param>
/// <param name="collectsType">The reason.</param>
public sealed class CollectsEvent(CollectsEventType type, string? collectsType = null) : EventBase
{
    public CollectsEventType Type { get; set; } = type;

    public string? CollectsType { get; } = collectsType;
}
