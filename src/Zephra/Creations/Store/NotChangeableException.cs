namespace Zephra.Creations;

/// <summary>The stored creation was deleted or takes part in a competition. Changes to it can only be saved as a new creation.</summary>
public sealed class NotChangeableException(string message) : ServiceException(message);
