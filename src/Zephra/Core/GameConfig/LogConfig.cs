namespace Zephra.Core;

/// <summary>Where log records are sent, and how they are tagged.</summary>
[Authored]
public sealed class LogConfig
{
    /// <summary>The log collector's address, without the path of a record.</summary>
    public string LogglyUrl
    {
        get => BackendAddress.Resolve(field);
        set;
    } = "";

    /// <summary>Whether failures that begin in framework code get the framework's tag as well.</summary>
    public bool AlsoLogZephraErrors { get; set; }

    /// <summary>The tags, separated by commas.</summary>
    public string? Tags { get; set; }

    public bool HasTags() => !string.IsNullOrWhiteSpace(Tags);
}
