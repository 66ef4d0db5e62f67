namespace Zephra.Rewards;

/// <summary>An item could not be claimed because it no longer waits: an earlier attempt has already given it to the player.</summary>
public sealed class ItemCollectGoneEvent(string collectType, string guid) : EventBase
{
    public string CollectType { get; } = collectType;

    public string Guid { get; } = guid;
}
