namespace Zephra.UI;

/// <summary>The transitions that cover the screen between scenes, and the scenes to show if another cannot be loaded.</summary>
[Authored]
public sealed class ScenesConfig
{
    public SceneObject? DefaultTransition { get; set; }

    public SceneTransitionsConfigEntry[] Transitions { get; set; } = [];

    public SceneFallbacksConfigEntry[] Fallbacks { get; set; } = [];
}
