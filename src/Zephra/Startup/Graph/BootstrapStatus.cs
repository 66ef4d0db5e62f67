namespace Zephra.Startup;

/// <summary>The state of a step or of the whole start, with the exception that ended it.</summary>
public readonly record struct BootstrapStatus(BootstrapState CurrentState, Exception? Exception = null);
