using Engine.Storage;

namespace Engine;

/// <summary>Options for the start of a runtime; the defaults suit tests.</summary>
public sealed record RuntimeOptions
{
    public IPlatform Platform { get; init; } = new HeadlessPlatform();

    /// <summary>The source of the date and time. If null, the time starts on a fixed day and advances with the frames.</summary>
    public TimeProvider? Time { get; init; }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The folder for files that must outlast the program; null uses a temporary folder.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The folder for files that can be made or downloaded again; null uses a temporary folder.</summary>
    public string? CacheFolder { get; init; }

    public ISecretStore Secrets { get; init; } = new MemorySecrets();

    /// <summary>The names of the audio mixer's groups, each with the name of its parent group or null.</summary>
    public IReadOnlyDictionary<string, string?> SoundGroups { get; init; } = new Dictionary<string, string?>();

    /// <summary>Names of the object layers by their numbers.</summary>
    public IReadOnlyDictionary<int, string> Layers { get; init; } = new Dictionary<int, string>();

    /// <summary>Names of the sorting layers, from back to front.</summary>
    public IReadOnlyList<string> SortingLayers { get; init; } = ["Default"];
}
