namespace Zephra.Net;

/// <summary>The ids under which the backend keeps its persisted queries, by the names that code uses for them.</summary>
public sealed class GraphQLManager : DataManager, IDisposable
{
    private const string Folder = "GraphQLQueries";

    private readonly Dictionary<string, string> queries = [];

    public override void RefreshData() => OnAssetsLoaded(App.Resources.LoadAll<TextAsset>(Folder));

    /// <summary>The persisted query's id; null, with a report, if the name is unknown.</summary>
    public string? GetQuery(string name)
    {
        Initialize();
        if (queries.TryGetValue(name, out var query))
            return query;

        Report.Error("Failed to load a query: " + name);
        return null;
    }

    /// <summary>Forgets the loaded ids; the next query loads them again.</summary>
    public void Dispose()
    {
        queries.Clear();
        ForgetInitialization();
    }

    /// <summary>If two files have the same name, the first one counts. The newline that editors add at the end of a file is removed.</summary>
    private void OnAssetsLoaded(IEnumerable<TextAsset> assets)
    {
        queries.Clear();
        foreach (var asset in assets)
            queries.TryAdd(asset.Name, asset.Text.TrimEnd());
    }
}
