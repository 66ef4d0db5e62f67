namespace Vyx2.Quests;

/// <summary>Lets the host say that he has something new, or nothing more.</summary>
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
