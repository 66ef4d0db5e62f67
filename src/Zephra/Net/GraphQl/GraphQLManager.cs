namespace Zephra.Net;

/// <summary>The texts by which the backend knows its persisted queries, by the names that code uses.</summary>
public sealed class GraphQLManager : DataManager, IDisposable
{
    private const string Folder = "GraphQLQueries";

    private readonly Dictionary<string, string> queries = [];

    public override void RefreshData() => OnAssetsLoaded(App.Resources.LoadAll<TextAsset>(Folder));

    /// <summary>Null, with a report, for a name that has no text.</summary>
    public string? GetQuery(string name)
    {
        Initialize();
        if (queries.TryGetValue(name, out var query))
            return query;

        Report.Error("Failed to load a query: " + name);
        return null;
    }

    /// <summary>The next query loads the texts again.</summary>
    public void Dispose()
    {
        queries.Clear();
        ForgetInitialization();
    }

    /// <summary>The first text of a name counts. The line end that editors leave is no part of it.</summary>
    private void OnAssetsLoaded(IEnumerable<TextAsset> assets)
    {
        queries.Clear();
        foreach (var asset in assets)
            queries.TryAdd(asset.Name, asset.Text.TrimEnd());
    }
}
