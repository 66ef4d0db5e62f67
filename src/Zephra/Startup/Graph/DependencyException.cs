namespace Zephra.Startup;

/// <summary>A step could not run because a step that it depends on has failed.</summary>
public sealed class DependencyException(IBootstrapStep step) : Exception($"A dependency ({step.Name}) failed", step.Status.Exception);
