using System.Runtime.CompilerServices;

namespace Zephra.Startup;

/// <summary>A named part of the start that waits for others before it does its work.</summary>
public interface IBootstrapStep
{
    string Name { get; }

    IReadOnlyCollection<IBootstrapStep> Dependencies { get; }

    BootstrapStatus Status { get; }

    /// <summary>Lets others await the end of the step; they fail or are cancelled as it was.</summary>
    TaskAwaiter<BootstrapStatus> GetAwaiter();

    void AddDependency(IBootstrapStep step);

    Task RunStep(CancellationToken token);

    /// <summary>Makes the step ready to run again.</summary>
    void Reset();
}
