namespace Zephra.Startup;

public sealed class ProcessGameVersioning() : SetupProcess(nameof(ProcessGameVersioning))
{
    /// <summary>Only stores the numbers of this build and of the oldest allowed one; <see cref="ProcessZephraFinalization"/> compares them.</summary>
    protected override async Task Run()
    {
        Managers.AppManager.SetCurrentBuildNumber(GameConfig.GetBuildNumber());
        if (Platform.SupportsForceUpdate())
            Managers.AppManager.SetMinimumRequiredBuildNumber(await CheckGameVersionStep.GetMinimumVersion(CancellationToken.None));
    }

    protected override void OnFailure(Exception e)
    {
        Report.Error(e.Message);
        FailReason = "Could not find the correct application version.";
    }
}
