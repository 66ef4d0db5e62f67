namespace Vyx2.Quests;

/// <summary>An asset that must exist could not be loaded.</summary>
public sealed class ItemNotFoundException(string message) : Exception(message);
