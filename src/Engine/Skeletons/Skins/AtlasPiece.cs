namespace Engine.Skeletons;

/// <summary>
/// One picture to paint into a new atlas: its layers with the colours to apply while
/// painting, and the colour of the resulting attachment.
/// </summary>
internal sealed record AtlasPiece(AttachmentKey Key, (Attachment Source, Color Tint)[] Layers, Color Color)
{
    public Rect Area { get; } = Rect.FromEdges(
        Layers.Min(layer => layer.Source.Area.XMin),
        Layers.Min(layer => layer.Source.Area.YMin),
        Layers.Max(layer => layer.Source.Area.XMax),
        Layers.Max(layer => layer.Source.Area.YMax));

    public float Density { get; } = Layers.Max(layer => layer.Source.Density);
}
