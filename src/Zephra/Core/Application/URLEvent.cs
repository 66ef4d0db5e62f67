namespace Zephra.Core;

public enum URLEventType
{
    OPEN_URL = 0,
}

/// <summary>Asks for a page of the web.</summary>
public sealed class URLEvent(URLEventType type, string? targetURL) : EventBase
{
    public URLEventType Type { get; } = type;

    public string? TargetURL { get; } = targetURL;
}
