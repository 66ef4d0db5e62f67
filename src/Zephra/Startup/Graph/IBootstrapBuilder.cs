namespace Zephra.Startup;

/// <summary>Collects the steps of the start by name, so that a game can replace those of the framework.</summary>
public interface IBootstrapBuilder
{
    /// <summary>Ties all steps to those that they wait for, and gives them in the order in which their names were added.</summary>
    IReadOnlyList<IBootstrapStep> BuildSteps();

    void AddStep(IBootstrapStep step, string[] dependencies);

    IBootstrapStep GetStep(string name);

    /// <summary>Puts a step in the place of the one with its name, with that one's dependencies and perhaps more.</summary>
    void OverrideStep(IBootstrapStep newStep, string[] extraDependencies);
}
