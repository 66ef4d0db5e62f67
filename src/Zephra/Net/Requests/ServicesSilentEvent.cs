namespace Zephra.Net;

/// <summary>The services have stopped answering, or answer again.</summary>
public sealed class ServicesSilentEvent(bool isSilent) : EventBase
{
    public bool IsSilent { get; } = isSilent;
}
