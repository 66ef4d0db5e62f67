namespace Zephra.Rewards;

/// <summary>A thing that the player wanted to claim waits no longer: an earlier attempt has brought it.</summary>
public sealed class ItemCollectGoneEvent(string collectType, string guid) : EventBase
{
    public string CollectType { get; } = collectType;

    public string Guid { get; } = guid;
}
