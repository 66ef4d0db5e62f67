namespace Zephra.Core;

/// <summary>A step of a <see cref="ProcessQueue"/>.</summary>
public interface IProcessEnqueueable : IDisposable
{
    /// <summary>The queue that contains the step.</summary>
    ProcessQueue? Queue { set; }

    void Execute(
        Action<IProcessEnqueueable> onProcessDone,
        Action<IProcessEnqueueable> onProcessUpdated,
        Action<IProcessEnqueueable> onProcessFailed);

    /// <summary>How much of the step is done, from 0 to 1.</summary>
    float GetPercent();
}
