namespace Zephra.Startup;

public sealed class ProcessZephraFinalization() : SetupProcess("Finalizing Zephra")
{
    public override bool ShouldShowFallbackMessage() => false;

    /// <summary>Stops the start if this build is too old or the backend is under maintenance, and tells the player so.</summary>
    protected override Task Run()
    {
        var app = Managers.AppManager;
        var obstacle = app.GameNeedsToBeUpdated() ? new AppEvent(AppEventType.GAME_NEEDS_UPDATE, "")
            : app.IsUnderMaintenance ? new AppEvent(AppEventType.GAME_UNDER_MAINTENANCE, app.IsUnderMaintenanceText)
            : null;
        if (obstacle is null)
            return Task.CompletedTask;

        EventBus.Instance.Publish(obstacle);
        throw new UserPromptException(obstacle.Type.ToString());
    }
}
