namespace Zephra.Creations;

/// <summary>The player has as many creations as the store allows, and has to delete one before he can save another.</summary>
public sealed class StoreFullException(string message) : ServiceException(message);
