namespace Zephra.Startup;

/// <summary>Collects the steps of the start by name, so that a game can replace those of the framework.</summary>
public interface IBootstrapBuilder
{
    /// <summary>Connects all steps with their dependencies. Gives them in the order in which their names were first added.</summary>
    IReadOnlyList<IBootstrapStep> BuildSteps();

    void AddStep(IBootstrapStep step, string[] dependencies);

    IBootstrapStep GetStep(string name);

    /// <summary>Replaces the step of the same name. The new step keeps the old one's dependencies and gets the extra ones too.</summary>
    void OverrideStep(IBootstrapStep newStep, string[] extraDependencies);
}
