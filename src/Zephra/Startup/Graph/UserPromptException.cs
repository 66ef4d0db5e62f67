namespace Zephra.Startup;

/// <summary>The player has been told already why the start stops here.</summary>
public sealed class UserPromptException(string message) : Exception(message);
