namespace Zephra.UI;

/// <summary>The open screens, grouped by UI id and sorted from the oldest to the newest.</summary>
internal sealed class OpenScreens
{
    private readonly Dictionary<string, List<UILoadable>> map = [];

    public IEnumerable<UILoadable> All => map.Values.SelectMany(instances => instances);

    public IReadOnlyList<UILoadable> Of(string id) => map.GetValueOrDefault(id) ?? [];

    public bool Has(UILoadable screen) => KeyOf(screen) is { } key && Of(key).Contains(screen);

    public void Add(UILoadable screen)
    {
        if (KeyOf(screen) is not { } key)
        {
            Report.Error(
                $"Can't add a UI with no ID to the map. Name: {screen.Name}, InstanceId: {Shown(screen.InstanceId)}, ResourceId: {Shown(screen.ResourceId)}");
            return;
        }

        if (!map.TryGetValue(key, out var instances))
            map[key] = instances = [];
        if (!instances.Contains(screen))
            instances.Add(screen);
    }

    /// <summary>Looks under every id, because the screen's own id may have changed since it was added.</summary>
    public void Remove(UILoadable screen)
    {
        foreach (var (key, instances) in map)
        {
            if (instances.Remove(screen) && instances.Count == 0)
                map.Remove(key);
        }
    }

    private static string? KeyOf(UILoadable screen) =>
        screen.Id.Length > 0 ? screen.Id : UIResourceIdMap.TryGetIdFromKey(screen.ResourceId, out var id) ? id : null;

    private static string Shown(string? text) => string.IsNullOrEmpty(text) ? "NULL" : text;
}
