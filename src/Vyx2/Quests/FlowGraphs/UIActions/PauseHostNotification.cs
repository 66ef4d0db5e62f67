namespace Vyx2.Quests;

/// <summary>Lets the notices of the host wait, or go on.</summary>
public sealed class PauseHostNotification : ActionUnit
{
    private readonly ValueInput<bool> state;

    public PauseHostNotification() => state = AddValueInput("State", true);

    protected override void Run() => Controllers.Get<HostNotificationPopupHandler>().IsPause = state.Value;
}
