namespace Zephra.Startup;

/// <summary>How far a step or the whole start is, and what ended it.</summary>
public readonly record struct BootstrapStatus(BootstrapState CurrentState, Exception? Exception = null);
