namespace Zephra.Startup;

public sealed class ProcessAppGroupStore() : SetupProcess("Process AppGroupStore")
{
    /// <summary>A desktop shares no logins with other programs.</summary>
    protected override Task Run() => Task.CompletedTask;
}
