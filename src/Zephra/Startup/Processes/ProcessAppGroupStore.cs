namespace Zephra.Startup;

public sealed class ProcessAppGroupStore() : SetupProcess("Process AppGroupStore")
{
    /// <summary>Does nothing: a desktop shares no logins between programs.</summary>
    protected override Task Run() => Task.CompletedTask;
}
