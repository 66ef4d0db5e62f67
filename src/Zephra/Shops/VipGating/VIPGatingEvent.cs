namespace Zephra.Shops;

/// <summary>Published when a player without membership tries to use something that is only for VIPs.</summary>
public sealed class VIPGatingEvent(VIPGatingEventType type) : EventBase
{
    public VIPGatingEventType Type { get; set; } = type;
}
