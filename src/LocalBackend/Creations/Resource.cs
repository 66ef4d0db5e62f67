namespace LocalBackend.Creations;

/// <summary>One file of a creation: a picture of it or its data.</summary>
internal sealed record Resource(string Type, string Extension, byte[] Data);
