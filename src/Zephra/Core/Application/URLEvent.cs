namespace Zephra.Core;

/// <summary>Asks for a page of the web.</summary>
public sealed class URLEvent(URLEventType type, string? targetURL) : EventBase
{
    public URLEventType Type { get; } = type;

    public string? TargetURL { get; } = targetURL;
}
