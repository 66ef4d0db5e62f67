namespace Zephra.Startup;

/// <summary>After this failure the step must not run again.</summary>
public class CriticalException : Exception;

/// <summary>A step could not run because one that it needs has failed.</summary>
public sealed class DependencyException(IBootstrapStep step) : Exception($"A dependency ({step.Name}) failed", step.Status.Exception);

/// <summary>The player has been told already why the start stops here.</summary>
public sealed class UserPromptException(string message) : Exception(message);
