namespace Vyx2.Quests;

/// <summary>Thrown if a required asset could not be loaded.</summary>
public sealed class ItemNotFoundException(string message) : Exception(message);
