using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>A picture that a slot can show, with its place on the figure at rest.</summary>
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

    /// <summary>Multiplies the picture.</summary>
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

    /// <summary>Pixels for a unit of the file.</summary>
    internal float Density => Pixels.Width / Area.Width;

    /// <summary>Whether one call can draw both well: shrunk alike, a head with twice the pixels of its body would get stairs.</summary>
    internal bool IsPaintedLike(Attachment other) =>
        Page == other.Page && color == other.color && MathF.Max(Density, other.Density) < MostUnlike * MathF.Min(Density, other.Density);

    /// <summary>The copy shares the pixels and has a colour of its own.</summary>
    public Attachment Copy() => (Attachment)MemberwiseClone();

    internal PieceMesh MeshFor(SlotShape? shape) => mesh is not null && mesh.Shape == shape ? mesh : mesh = new PieceMesh(this, shape);
}
