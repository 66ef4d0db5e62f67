namespace Zephra.Scenes;

/// <summary>Describes a scene to change to.</summary>
public sealed class SceneContextData(string sceneName)
{
    public string SceneName { get; } = sceneName;

    /// <summary>The context of the loaded scene.</summary>
    public SceneContextBase? RelatedContext { get; internal set; }
}
