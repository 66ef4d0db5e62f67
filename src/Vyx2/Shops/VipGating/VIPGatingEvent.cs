namespace Vyx2.Shops;

/// <summary>The player wants something that only VIPs have.</summary>
public sealed class VIPGatingEvent(VIPGatingEventType type) : EventBase
{
    public VIPGatingEventType Type { get; set; } = type;
}
