namespace Zephra.Core;

/// <summary>Asks to open a web page.</summary>
public sealed class URLEvent(URLEventType type, string? targetURL) : EventBase
{
    public URLEventType Type { get; } = type;

    public string? TargetURL { get; } = targetURL;
}
