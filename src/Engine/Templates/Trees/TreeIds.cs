namespace Engine;

/// <summary>The ids by which parts of one file refer to each other.</summary>
internal sealed class TreeIds
{
    private readonly Dictionary<string, EngineObject> byId = [];

    /// <summary>The object that "#" without an id refers to.</summary>
    public SceneObject? Root { get; set; }

    public void Add(string id, EngineObject target)
    {
        if (!byId.TryAdd(id, target))
            throw new ArgumentException($"The id \"{id}\" is given twice.");
    }

    /// <summary>Finds the target of "#id" or "#id/child/grandchild": the object itself, or its component of the wanted type.</summary>
    public object Find(string reference, Type wanted)
    {
        var slash = reference.IndexOf('/');
        var id = slash < 0 ? reference[1..] : reference[1..slash];
        var target = id.Length == 0 ? Root : byId.GetValueOrDefault(id);
        if (slash >= 0 && target is not null)
            target = (target as SceneObject ?? ((Component)target).SceneObject).Transform.Find(reference[(slash + 1)..])?.SceneObject;

        return target switch
        {
            null => throw new ArgumentException($"Nothing in this file is named \"{reference}\"."),
            _ when wanted.IsInstanceOfType(target) => target,
            SceneObject found when found.Components.FirstOrDefault(wanted.IsInstanceOfType) is { } component => component,
            _ => throw new ArgumentException($"\"{reference}\" has no {wanted.Name}."),
        };
    }
}
