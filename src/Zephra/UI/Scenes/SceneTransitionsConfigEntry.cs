namespace Zephra.UI;

/// <summary>The transition that covers the change from one scene to another. "MG_*" matches all names that begin with "MG_".</summary>
[Authored]
public sealed class SceneTransitionsConfigEntry
{
    /// <summary>The template to show; it needs a <see cref="SceneTransition"/> at its root.</summary>
    public SceneObject? Template { get; set; }

    public string From { get; set; } = "";

    public string To { get; set; } = "";

    public bool IsValid() => !string.IsNullOrWhiteSpace(From) && !string.IsNullOrWhiteSpace(To) && Template.IsAlive();
}
