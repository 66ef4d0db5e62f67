namespace Zephra.UI;

/// <summary>What covers the screen between two scenes, and where to go when a scene cannot be loaded.</summary>
[Authored]
public sealed class ScenesConfig
{
    public SceneObject? DefaultTransition { get; set; }

    public SceneTransitionsConfigEntry[] Transitions { get; set; } = [];

    public SceneFallbacksConfigEntry[] Fallbacks { get; set; } = [];
}
