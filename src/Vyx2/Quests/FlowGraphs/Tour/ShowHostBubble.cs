namespace Vyx2.Quests;

/// <summary>Lets the host on whom the graph sits greet the player, or fall silent.</summary>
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
