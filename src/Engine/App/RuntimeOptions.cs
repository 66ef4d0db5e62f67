namespace Engine;

/// <summary>What a runtime is told at its start; the defaults suit a test.</summary>
public sealed record RuntimeOptions
{
    public IPlatform Platform { get; init; } = new HeadlessPlatform();

    /// <summary>The date and time of day; null lets them run with the frames, from a fixed day.</summary>
    public TimeProvider? Time { get; init; }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Where things live that must outlast the program.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), "runtime-" + Environment.ProcessId, "data");

    /// <summary>Where things live that can be made or fetched again.</summary>
    public string CacheFolder { get; init; } = Path.Combine(Path.GetTempPath(), "runtime-" + Environment.ProcessId, "cache");

    /// <summary>Names of object layers by number.</summary>
    public IReadOnlyDictionary<int, string> Layers { get; init; } = new Dictionary<int, string>();

    /// <summary>Sorting layers from back to front.</summary>
    public IReadOnlyList<string> SortingLayers { get; init; } = ["Default"];
}
