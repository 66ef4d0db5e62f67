namespace Zephra.Creations;

/// <summary>A creation that a page around the game wants to see.</summary>
public sealed record DisplayUGCRequestData(string? ContentId, string? Culture);
