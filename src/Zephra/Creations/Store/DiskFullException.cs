namespace Zephra.Creations;

/// <summary>The store has almost no room left on its disk. It would not help the player to delete creations.</summary>
public sealed class DiskFullException(string message) : ServiceException(message);
