namespace Zephra.Startup;

public enum BootstrapState
{
    NotStarted = 0,

    /// <summary>The step waits for those that it depends on.</summary>
    Waiting = 1,
    Running = 2,
    Success = 3,
    Cancelled = 4,
    Fail = 5,
}
