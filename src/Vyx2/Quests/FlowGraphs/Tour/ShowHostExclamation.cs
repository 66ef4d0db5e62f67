namespace Vyx2.Quests;

/// <summary>Shows or hides the exclamation mark that says that the host has something new.</summary>
public sealed class ShowHostExclamation : ActionUnit
{
    private readonly ValueInput<PlimDorroSpeechBubbleBehaviour?> host;
    private readonly ValueInput<bool> show;

    public ShowHostExclamation()
    {
        host = AddValueInput<PlimDorroSpeechBubbleBehaviour?>("Host");
        show = AddValueInput("Show", true);
    }

    protected override void Run() => host.Value!.ShowExclamation(show.Value);
}
