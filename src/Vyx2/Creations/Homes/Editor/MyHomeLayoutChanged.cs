namespace Vyx2.Creations;

/// <summary>The home begins to move into another room.</summary>
public sealed class MyHomeLayoutChanged : EventBase;
