namespace Vyx2.Quests;

/// <summary>Shows or hides the speech bubble with which the host greets the player.</summary>
public sealed class ShowHostBubble : ActionUnit
{
    private readonly ValueInput<PlimDorroSpeechBubbleBehaviour?> host;
    private readonly ValueInput<bool> show;

    public ShowHostBubble()
    {
        host = AddValueInput<PlimDorroSpeechBubbleBehaviour?>("Host");
        show = AddValueInput("Show", true);
    }

    protected override void Run() => host.Value!.ShowBubble(show.Value);
}
