namespace Engine;

/// <summary>A loaded scene. Two copies of one scene are told apart by their handles.</summary>
public sealed class Scene
{
    internal Scene(string name, int handle, bool isLive = true)
    {
        Name = name;
        Handle = handle;
        IsLive = isLive;
    }

    public string Name { get; }

    public int Handle { get; }

    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => [.. RootList.Select(root => root.SceneObject)];

    internal List<Transform> RootList { get; } = [];

    /// <summary>Objects of a scene that is not live sleep, whatever their own switches say.</summary>
    internal bool IsLive { get; set; }

    public override string ToString() => $"{Name} #{Handle}";
}
