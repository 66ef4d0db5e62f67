using System.Runtime.CompilerServices;

namespace Zephra.Startup;

/// <summary>A named part of the start. It waits for the steps that it depends on before it does its work.</summary>
public interface IBootstrapStep
{
    string Name { get; }

    IReadOnlyCollection<IBootstrapStep> Dependencies { get; }

    BootstrapStatus Status { get; }

    /// <summary>Lets other steps await the end of this one. The await throws if this step fails or is cancelled.</summary>
    TaskAwaiter<BootstrapStatus> GetAwaiter();

    void AddDependency(IBootstrapStep step);

    Task RunStep(CancellationToken token);

    /// <summary>Makes the step ready to run again.</summary>
    void Reset();
}
