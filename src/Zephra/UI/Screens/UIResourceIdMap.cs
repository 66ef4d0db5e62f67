namespace Zephra.UI;

/// <summary>Maps each UI id to the layout file that it opens.</summary>
public static class UIResourceIdMap
{
    private const string Filename = "ui_resource_id_map";

    private static readonly StaticState<Dictionary<string, string>> Map = new(() => []);

    /// <summary>Adds the entries of the map's file. If the file is missing, the map stays as it is.</summary>
    public static void Load()
    {
        var folder = GameConfig.Instance.UIConfig.IdMapFileProjectPath;
        if (string.IsNullOrWhiteSpace(folder))
            LogError("Path to id map file is not set in UI config.");
        if (Read($"{folder}/{Filename}") is not { } entries)
        {
            LogError("Could not load id map file.");
            return;
        }

        foreach (var (id, value) in entries)
        {
            if (value is string resourceId)
                Map.Value[id] = resourceId;
            else
                LogError($"Value for key '{id}' is not a string.");
        }
    }

    public static string? Get(string id)
    {
        if (Map.Value.TryGetValue(id, out var resourceId))
            return resourceId;

        LogError($"Could not get resource id for UI id '{id}'");
        return null;
    }

    /// <summary>Finds the UI id that opens a layout file; if there are several, the first one.</summary>
    public static bool TryGetIdFromKey(string? resourceId, out string? id)
    {
        id = Map.Value.FirstOrDefault(entry => entry.Value == resourceId).Key;
        return id is not null;
    }

    public static bool HasKey(string resourceId) => Map.Value.ContainsValue(resourceId);

    public static IReadOnlyCollection<string> GetAll() => Map.Value.Values;

    public static IReadOnlyDictionary<string, string> GetMap() => Map.Value;

    private static Dictionary<string, object?>? Read(string path)
    {
        if (App.Resources.Find<TextAsset>(path) is not { } file)
        {
            Log.Warning($"Could not load text asset '{path}'");
            return null;
        }

        var entries = JsonText.ReadObject(file.Text);
        if (entries is null)
            Log.Warning($"Could not deserialize text asset '{path}'");
        return entries;
    }

    private static void LogError(string problem) => Report.Error("UIResourceIdMap::" + problem);
}
