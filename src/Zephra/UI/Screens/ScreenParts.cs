namespace Zephra.UI;

/// <summary>Creates the elements of a screen from its layout, and finds them by id.</summary>
internal sealed class ScreenParts(UILoadable screen)
{
    private readonly Dictionary<string, UIBase> byId = [];
    private readonly List<(UIBase Element, Dictionary<string, object?> Data)> built = [];
    private readonly List<UILoadable> waiting = [];

    /// <summary>The screens nested in this one that have an id.</summary>
    public IEnumerable<UILoadable> Screens => byId.Values.OfType<UILoadable>();

    /// <summary>Whether the screen is still being built.</summary>
    public bool IsBuilding { get; private set; }

    public UIBase? Find(string? id) => string.IsNullOrEmpty(id) ? null : byId.GetValueOrDefault(id).OrNull();

    public void Add(string? id, UIBase element)
    {
        if (string.IsNullOrEmpty(id))
            return;

        if (!byId.TryAdd(id, element))
        {
            Log.Warning($"Component with id {id} already added. Replacing it!");
            byId[id] = element;
        }
    }

    /// <summary>Creates all elements first; then they get their properties, parents before children.</summary>
    public void Build(Dictionary<string, object?>? layout)
    {
        IsBuilding = true;
        screen.SetPropertiesFromData(layout);
        BuildChildren(layout, screen);
        UILoadable.AddComponentsToMap(screen, screen.Transform);
        foreach (var (element, data) in built)
            element.SetPropertiesFromData(data);
    }

    /// <summary>Starts to load the nested screens. Their own files are applied last and override what the outer screen sets for them.</summary>
    public void Finish()
    {
        IsBuilding = false;
        foreach (var inner in waiting.ToArray())
        {
            if (!inner.IsAlive())
                continue;

            inner.DontDestroy = screen.DontDestroy;
            inner.LoadIfNamed();
        }

        waiting.Clear();
    }

    public void WaitForFinish(UILoadable inner) => waiting.Add(inner);

    public bool IsWaiting(UILoadable inner) => waiting.Contains(inner);

    /// <summary>Sets the properties of the existing elements again from the children of a layout object.</summary>
    public void Patch(Dictionary<string, object?>? layout)
    {
        foreach (var data in ChildrenOf(layout))
        {
            if (Find(data.GetString(UIBase.InstanceIdKey)) is { } element)
            {
                element.Patch(data);
                if (element is UILoadable { OriginalData: { } own })
                    element.SetPropertiesFromData(own);
            }

            Patch(data);
        }
    }

    public void Dispose()
    {
        foreach (var (element, _) in built)
            (element as IDisposable)?.Dispose();
        Clear();
    }

    public void Clear()
    {
        byId.Clear();
        built.Clear();
        waiting.Clear();
        IsBuilding = false;
    }

    private static IEnumerable<Dictionary<string, object?>> ChildrenOf(Dictionary<string, object?>? data) =>
        (data.GetObject(UIBase.ChildrenKey) as List<object?> ?? []).OfType<Dictionary<string, object?>>();

    private void Build(Dictionary<string, object?> data, Transform parent)
    {
        if (UIBaseElementsMap.Create(data.GetString(UIBase.TypeKey), data, parent) is not { } element)
            return;

        built.Add((element, data));
        BuildChildren(data, element);
    }

    private void BuildChildren(Dictionary<string, object?>? data, UIBase parent)
    {
        foreach (var child in ChildrenOf(data))
            Build(child, parent.Transform);
        if (data.GetObject(UIBase.ChildrenKey) is { } all && (all as List<object?>)?.TrueForAll(child => child is Dictionary<string, object?>) != true)
            Report.Error("Damaged value in a layout: not all children are elements.", UIBase.PlaceOf(parent));
    }
}
