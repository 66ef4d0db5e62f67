namespace Zephra.Scenes;

/// <summary>Changes from one scene to the next.</summary>
public sealed class ZephraSceneManager
{
    public void Initialize()
    {
    }
}
