namespace LocalBackend.Rooms;

/// <summary>Thrown for a message that the game would never send. The message is ignored.</summary>
internal sealed class MalformedMessage : Exception;
