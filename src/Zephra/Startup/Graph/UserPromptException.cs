namespace Zephra.Startup;

/// <summary>Stops the start for a reason that the player has already been told.</summary>
public sealed class UserPromptException(string message) : Exception(message);
