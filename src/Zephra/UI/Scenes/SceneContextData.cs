namespace Zephra.UI;

/// <summary>Describes a scene to change to.</summary>
public sealed class SceneContextData(string sceneName)
{
    public string SceneName { get; } = sceneName;

    public SceneContextBase? RelatedContext { get; internal set; }
}
