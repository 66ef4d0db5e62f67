namespace Vyx2.Creations;

/// <summary>A creation cannot take part, because others do not see it: somebody in it and its owner have blocked each other.</summary>
public sealed class HiddenCreationException : Exception;
