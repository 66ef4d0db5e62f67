namespace Engine.Skeletons;

/// <summary>A bone with the position of its pivot on the figure at rest.</summary>
public sealed record BoneData(string Name, string? Parent, float X, float Y);
