namespace Zephra.Creations;

/// <summary>A creation that the web page around the game asks to show.</summary>
public sealed record DisplayUGCRequestData(string? ContentId, string? Culture);
