/*
 * Serves scenes from JSON files: the names are listed once, on first use, while Build reads its
 * file anew on each call.
 */
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Reads scenes from the content folder. Each file under scenes/ lists the root objects of one scene.</summary>
public sealed class SceneFiles(string contentFolder) : ISceneSource
{
    private readonly Lazy<string[]> names = new(() => ListNames(contentFolder));

    public IReadOnlyList<string> Names => names.Value;

    public void Build(string name)
    {
        var file = $"scenes/{name}.json";
        JObject source;
        try
        {
            source = JObject.Parse(File.ReadAllText(Path.Combine(contentFolder, file)));
        }
        catch (Exception e)
        {
            // A missing file ends up here too, just like malformed JSON.
            throw DamagedContentException.From(file, null, e);
        }

        if (source["objects"] is not JArray objects)
            throw new DamagedContentException(file, "a scene lists its root objects under \"objects\".");
        // The objects go to the active scene, so the caller must activate the new one first, as
        // SceneManager.Build does.
        new TreeReader(file, App.Scenes.Active).Read(objects);
    }

    private static string[] ListNames(string contentFolder)
    {
        var folder = Path.Combine(contentFolder, "scenes");
        // Ordinal sorting makes the order independent of file system and culture.
        return Directory.Exists(folder)
            ? [.. Directory.EnumerateFiles(folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)]
            : [];
    }
}
