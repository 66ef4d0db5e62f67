namespace Zephra.Net;

/// <summary>Published when the services stop answering, and when they answer again.</summary>
public sealed class ServicesSilentEvent(bool isSilent) : EventBase
{
    public bool IsSilent { get; } = isSilent;
}
