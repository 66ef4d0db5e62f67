namespace Engine.Skeletons;

/// <param name="Area">Left, bottom, width and height in the figure at rest.</param>
/// <param name="Pixels">Left, top, width and height in the file's picture.</param>
public sealed record AttachmentData(string Slot, string Name, float[] Area, int[] Pixels, string? Color = null);
