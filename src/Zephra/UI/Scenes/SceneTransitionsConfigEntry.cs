namespace Zephra.UI;

/// <summary>What covers the way from one scene to another. "MG_*" stands for all whose names begin so.</summary>
[Authored]
public sealed class SceneTransitionsConfigEntry
{
    /// <summary>Has a <see cref="SceneTransition"/> at its root.</summary>
    public SceneObject? Template { get; set; }

    public string From { get; set; } = "";

    public string To { get; set; } = "";

    public bool IsValid() => !string.IsNullOrWhiteSpace(From) && !string.IsNullOrWhiteSpace(To) && Template.IsAlive();
}
