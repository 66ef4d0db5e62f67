namespace Engine.Skeletons;

/// <param name="Area">Left, bottom, width and height of the attachment on the figure at rest.</param>
/// <param name="Pixels">Left, top, width and height of its part of the file's picture, in pixels.</param>
public sealed record AttachmentData(string Slot, string Name, float[] Area, int[] Pixels, string? Color = null);
