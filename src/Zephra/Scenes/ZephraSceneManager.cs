namespace Zephra.Scenes;

/// <summary>Changes from one scene to the next.</summary>
public sealed class ZephraSceneManager
{
    /// <summary>Null before the first scene.</summary>
    public SceneContextBase? Current { get; internal set; }

    /// <summary>Of the change that began last; it stays when that has ended.</summary>
    public SceneContextData? InProgress { get; internal set; }

    public bool IsChanging => Current.OrNull() is { } current && current.SceneContextData != InProgress;

    public void Initialize()
    {
    }
}
