namespace Vyx2.Quests;

/// <summary>Pauses or resumes the messages of the host.</summary>
public sealed class PauseHostNotification : ActionUnit
{
    private readonly ValueInput<bool> state;

    public PauseHostNotification() => state = AddValueInput("State", true);

    protected override void Run() => Controllers.Get<HostNotificationPopupHandler>().IsPause = state.Value;
}
