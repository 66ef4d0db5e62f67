namespace LocalBackend.Rooms;

/// <summary>A message that the game would never send; it is dropped without an answer.</summary>
internal sealed class MalformedMessage : Exception;
