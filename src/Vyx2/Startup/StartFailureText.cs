using Zephra.Assets;

namespace Vyx2.Startup;

/// <summary>Says why the game could not start and what the player can do about it, if that is known.</summary>
public sealed class StartFailureText : Component
{
    [Authored]
    private TemplateLocalize Label { get; set; } = null!;

    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    protected override void OnStarted()
    {
        if (StartProblem.Found is var (text, place))
        {
            (Label.FormatArgs, Label.Key) = ([place], text);
        }
        else if (Managers.AppManager is { IsUnderMaintenance: true } app)
        {
            Title.Key = "ZEP_MAINTAINENCE_HEADER";
            Label.SetValue(Managers.LocalizationManager.Translate(app.IsUnderMaintenanceText ?? ""));
        }
    }
}
