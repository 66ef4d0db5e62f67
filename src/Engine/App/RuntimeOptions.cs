using Engine.Storage;

namespace Engine;

/// <summary>What a runtime is told at its start; the defaults suit a test.</summary>
public sealed record RuntimeOptions
{
    public IPlatform Platform { get; init; } = new HeadlessPlatform();

    /// <summary>The date and time of day; null lets them run with the frames, from a fixed day.</summary>
    public TimeProvider? Time { get; init; }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Where things live that must outlast the program; null for a folder that goes when the program ends.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Where things live that can be made or fetched again; null for a folder that goes when the program ends.</summary>
    public string? CacheFolder { get; init; }

    public ISecretStore Secrets { get; init; } = new MemorySecrets();

    /// <summary>The mixer's groups, each with the group above it; null for those at the top.</summary>
    public IReadOnlyDictionary<string, string?> SoundGroups { get; init; } = new Dictionary<string, string?>();

    /// <summary>Names of object layers by number.</summary>
    public IReadOnlyDictionary<int, string> Layers { get; init; } = new Dictionary<int, string>();

    /// <summary>Sorting layers from back to front.</summary>
    public IReadOnlyList<string> SortingLayers { get; init; } = ["Default"];
}
