namespace Zephra.Creations;

/// <summary>The player has to delete something before he can keep another work.</summary>
public sealed class StoreFullException(string message) : ServiceException(message);
