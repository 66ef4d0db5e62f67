namespace Zephra.Scenes;

/// <summary>Where a scene begins.</summary>
public abstract class SceneContextBase : ZephraBehaviour
{
    /// <summary>What the scene was loaded with.</summary>
    public SceneContextData? SceneContextData { get; internal set; }
}
