/*
 * Pairs a template object with a From and a To text, both empty until set.
 */
namespace Zephra.Scenes;

[Authored]
public sealed class SceneTransitionsConfigEntry
{
    public SceneObject? Template { get; set; }

    public string From { get; set; } = "";

    public string To { get; set; } = "";
}
