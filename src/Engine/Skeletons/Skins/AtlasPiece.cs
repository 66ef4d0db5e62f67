namespace Engine.Skeletons;

/// <summary>One picture of a new atlas: layers with the colours to burn in, and the colour that the new attachment gets.</summary>
internal sealed record AtlasPiece(AttachmentKey Key, (Attachment Source, Color Tint)[] Layers, Color Color)
{
    public Rect Area { get; } = Rect.FromEdges(
        Layers.Min(layer => layer.Source.Area.XMin),
        Layers.Min(layer => layer.Source.Area.YMin),
        Layers.Max(layer => layer.Source.Area.XMax),
        Layers.Max(layer => layer.Source.Area.YMax));

    public float Density { get; } = Layers.Max(layer => layer.Source.Density);
}
