namespace Engine.Skeletons;

/// <param name="Area">Left, bottom, width and height of the picture on the figure at rest.</param>
/// <param name="Pixels">Left, top, width and height of the picture within that of the whole file.</param>
public sealed record AttachmentData(string Slot, string Name, float[] Area, int[] Pixels, string? Color = null);
