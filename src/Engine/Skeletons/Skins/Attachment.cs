using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>A picture that a slot can show, with its position on the figure at rest.</summary>
public sealed class Attachment
{
    public const string DefaultName = "default";

    private const float MostUnlike = 1.5f;

    private Color color;
    private PieceMesh? mesh;

    internal Attachment(string name, AtlasPage page, SKRectI pixels, Rect area, Color color)
    {
        Name = name;
        Page = page;
        Pixels = pixels;
        Area = area;
        this.color = color;
    }

    internal Attachment(AttachmentData data, AtlasPage page)
        : this(
            data.Name,
            page,
            SKRectI.Create(data.Pixels[0], data.Pixels[1], data.Pixels[2], data.Pixels[3]),
            new Rect(data.Area[0], data.Area[1], data.Area[2], data.Area[3]),
            Color.TryParse(data.Color, out var color) ? color : Color.White)
    {
    }

    public string Name { get; }

    /// <summary>The colour by which the picture is multiplied.</summary>
    public Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;

            color = value;
            App.Current?.Stage.MarkChanged();
        }
    }

    internal AtlasPage Page { get; }

    internal SKRectI Pixels { get; }

    internal Rect Area { get; }

    /// <summary>Pixels per unit of the skeleton file.</summary>
    internal float Density => Pixels.Width / Area.Width;

    /// <summary>
    /// Whether one draw call can show both attachments. Their pixel densities must be similar:
    /// shrunk alike, a head with twice the density of its body would look jagged.
    /// </summary>
    internal bool IsPaintedLike(Attachment other) =>
        Page == other.Page && color == other.color && MathF.Max(Density, other.Density) < MostUnlike * MathF.Min(Density, other.Density);

    /// <summary>Returns a copy with the same pixels and a colour of its own.</summary>
    public Attachment Copy() => (Attachment)MemberwiseClone();

    internal PieceMesh MeshFor(SlotShape? shape) => mesh is not null && mesh.Shape == shape ? mesh : mesh = new PieceMesh(this, shape);
}
