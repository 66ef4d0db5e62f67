/*
 * Keeps steps by name together with the names of their dependencies, and links the step objects
 * only in BuildSteps. A step can therefore be added before those it depends on, and be replaced
 * until the steps are built.
 */
namespace Zephra.Startup;

public sealed class BootstrapBuilder : IBootstrapBuilder
{
    private readonly OrderedDictionary<string, (IBootstrapStep Step, string[] Dependencies)> steps = [];

    public IReadOnlyList<IBootstrapStep> BuildSteps()
    {
        foreach (var (name, (step, dependencies)) in steps)
        {
            foreach (var dependency in dependencies)
            {
                if (!steps.TryGetValue(dependency, out var found))
                    throw new InvalidOperationException($"Dependency missing for step {name} dependency {dependency}");
                // The name is resolved only now, so a dependency on an overridden step leads to
                // its replacement.
                step.AddDependency(found.Step);
            }
        }

        return [.. steps.Values.Select(entry => entry.Step)];
    }

    /// <summary>
    /// A second step of the same name throws; replacing one takes OverrideStep.
    /// </summary>
    public void AddStep(IBootstrapStep step, string[] dependencies) => steps.Add(step.Name, (step, dependencies));

    public IBootstrapStep GetStep(string name) => steps[name].Step;

    public void OverrideStep(IBootstrapStep newStep, string[] extraDependencies)
    {
        if (!steps.TryGetValue(newStep.Name, out var replaced))
            throw new InvalidOperationException($"Cannot override a step ({newStep.Name}) that is not registered in the builder");
        // Setting an existing key keeps its position. Old dependencies [A] with extra [B] become
        // [A, B].
        steps[newStep.Name] = (newStep, [.. replaced.Dependencies, .. extraDependencies]);
    }
}
