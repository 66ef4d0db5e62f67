namespace Zephra.Startup;

/// <summary>A failure after which a step must not run again.</summary>
public class CriticalException : Exception;
