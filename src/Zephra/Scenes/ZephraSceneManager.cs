namespace Zephra.Scenes;

/// <summary>Changes from one scene to the next.</summary>
public sealed class ZephraSceneManager
{
    /// <summary>A change has come to its end.</summary>
    public event SceneChangedDelegate? SceneLoaded;

    /// <summary>Null before the first scene.</summary>
    public SceneContextBase? Current { get; internal set; }

    /// <summary>Of the change that began last; it stays when that has ended.</summary>
    public SceneContextData? InProgress { get; internal set; }

    public bool IsChanging => Current.OrNull() is { } current && current.SceneContextData != InProgress;

    public void Initialize()
    {
    }

    public void OnSceneLoaded(SceneContextData context) => Receivers.Tell(SceneLoaded, receiver => receiver(context));
}

public delegate void SceneChangedDelegate(SceneContextData context);
