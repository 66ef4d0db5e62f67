using System.Text.Json;

namespace ContentPacker;

/// <summary>
/// Gives each asset its keys: its path below the first folder, its bare name where no other asset of that ending has it,
/// and its whole path, which other files name it by. Labels stand in labels.json, by folder.
/// </summary>
internal sealed class AssetKeys
{
    private const string LabelsFile = "labels.json";

    private readonly Dictionary<string, string> _byPath = [];
    private readonly Dictionary<string, int> _namesakes = [];
    private readonly Dictionary<string, string[]> _labels;

    public AssetKeys(string contentFolder, IEnumerable<ContentFile> assets)
    {
        _labels = JsonFile.Read<Dictionary<string, string[]>>(contentFolder, LabelsFile);
        foreach (var asset in assets)
        {
            var name = asset.Key + asset.Ending;
            _namesakes[name] = _namesakes.GetValueOrDefault(name) + 1;
            if (!_byPath.TryAdd(PathKey(asset) + asset.Ending, asset.Path))
                throw new ContentException(asset.Path, $"{_byPath[PathKey(asset) + asset.Ending]} has the same key.");
        }
    }

    public IReadOnlyList<string> Of(ContentFile asset)
    {
        var (path, whole) = (PathKey(asset), asset.Path[..^asset.Ending.Length]);
        return path == asset.Key || _namesakes[asset.Key + asset.Ending] > 1 ? [path, whole] : [path, asset.Key, whole];
    }

    public IReadOnlyList<string> LabelsOf(ContentFile asset) => _labels.GetValueOrDefault(asset.Folder, []);

    private static string PathKey(ContentFile asset)
    {
        var start = asset.Path.IndexOf('/') + 1;
        return asset.Path[start..^asset.Ending.Length];
    }
}
