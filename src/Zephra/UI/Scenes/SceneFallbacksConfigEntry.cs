/*
 * Names in To a replacement for the scene From, which is compared exactly, without wildcards.
 */
namespace Zephra.UI;

[Authored]
public sealed class SceneFallbacksConfigEntry
{
    public string From { get; set; } = "";

    public string To { get; set; } = "";
}
