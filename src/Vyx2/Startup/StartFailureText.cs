using Zephra.Assets;

namespace Vyx2.Startup;

/// <summary>Says what the player can do about a start that failed, where that is known.</summary>
public sealed class StartFailureText : Component
{
    [Authored]
    private TemplateLocalize Label { get; set; } = null!;

    protected override void OnStarted()
    {
        if (StorageProblem.Found is var (text, folder))
            (Label.FormatArgs, Label.Key) = ([folder], text);
    }
}
