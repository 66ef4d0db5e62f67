namespace Engine.Skeletons;

/// <summary>A bone, with the place of its pivot in the figure at rest.</summary>
public sealed record BoneData(string Name, string? Parent, float X, float Y);
