using ContentFormat;

namespace ContentPacker;

/// <summary>
/// Gives each asset its keys: its path below the first folder, its bare name if no other asset with that ending has the same name,
/// and its whole path, which other files refer to. No key contains the folder of a wing. Labels come from labels.json, by folder.
/// </summary>
internal sealed class AssetKeys
{
    private const string LabelsFile = "labels.json";

    private readonly Dictionary<string, string> byPath = [];
    private readonly Dictionary<string, int> namesakes = [];
    private readonly Dictionary<string, string[]> labels;

    public AssetKeys(string contentFolder, IEnumerable<ContentFile> assets)
    {
        labels = JsonFile.Read<Dictionary<string, string[]>>(contentFolder, LabelsFile);
        foreach (var asset in assets)
        {
            var name = asset.Key + asset.Ending;
            namesakes[name] = namesakes.GetValueOrDefault(name) + 1;
            if (!byPath.TryAdd(PathKey(asset) + asset.Ending, asset.Path))
                throw new ContentException(asset.Path, $"{byPath[PathKey(asset) + asset.Ending]} has the same key.");
        }
    }

    public IReadOnlyList<string> Of(ContentFile asset)
    {
        var (path, whole) = (PathKey(asset), Wings.Without(asset.Path)[..^asset.Ending.Length]);
        return path == asset.Key || namesakes[asset.Key + asset.Ending] > 1 ? [path, whole] : [path, asset.Key, whole];
    }

    public IReadOnlyList<string> LabelsOf(ContentFile asset) => labels.GetValueOrDefault(asset.Folder, []);

    private static string PathKey(ContentFile asset)
    {
        var start = asset.Path.IndexOf('/') + 1;
        return Wings.Without(asset.Path)[start..^asset.Ending.Length];
    }
}
