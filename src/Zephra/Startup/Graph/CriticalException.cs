namespace Zephra.Startup;

/// <summary>After this failure the step must not run again.</summary>
public class CriticalException : Exception;
