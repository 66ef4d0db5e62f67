namespace Vyx2.Creations;

/// <summary>The room of a home is about to be replaced by that of another style.</summary>
public sealed class MyHomeLayoutChanged : EventBase;
