namespace Engine;

/// <summary>A loaded scene. If the same scene is loaded twice, the handles differ.</summary>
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

    /// <summary>Whether objects of this scene can be active at all.</summary>
    internal bool IsLive { get; set; }

    public override string ToString() => $"{Name} #{Handle}";
}
