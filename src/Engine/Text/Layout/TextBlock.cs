using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// A text in a box. It is parsed, shaped, laid out and prepared for drawing, each step only if its
/// input has changed. Positions are relative to the box's upper-left corner, with y pointing up.
/// </summary>
internal sealed class TextBlock : IDisposable
{
    private readonly StyledText styled = new();
    private readonly List<TextCluster> clusters = [];
    private readonly TextLayout layout;
    private readonly TextPicture picture = new();
    private Dictionary<int, Color>? characterColors;
    private string text = "";
    private TextFormat format = new();
    private Vector2 box;
    private float sizeLimit = float.PositiveInfinity;
    private float? fittingSize;
    private bool isShaped;
    private bool isPlaced;
    private bool isPictured;
    private int emojiVersion;
    private Vector2? preferredFree;
    private (float Width, Vector2 Size)? preferredWithin;

    public TextBlock() => layout = new TextLayout(styled, clusters);

    public string Text => text;

    public TextFormat Format => format;

    public float Size => Placed().Size;

    /// <summary>The size that an auto-sized text takes if nothing else limits it.</summary>
    public float FittingSize
    {
        get
        {
            Shape();
            return fittingSize ??= layout.Fit(format, Face, box);
        }
    }

    public bool IsCut => Placed().IsCut;

    public Rect Bounds
    {
        get
        {
            var extent = Placed().Extent;
            return new Rect(extent.Left, -extent.Bottom, extent.Width, extent.Height);
        }
    }

    private static FontTable Fonts => App.Runtime.Fonts;

    private FontFace Face => (format.Font ?? Fonts.Default).Face(format.Style);

    public bool SetText(string value)
    {
        if (value == text)
            return false;

        text = value;
        characterColors = null;
        Forget();
        return true;
    }

    public bool SetFormat(in TextFormat value)
    {
        if (value == format)
            return false;

        format = value;
        Forget();
        return true;
    }

    public void SetBox(Vector2 value)
    {
        if (value == box)
            return;

        box = value;
        fittingSize = null;
        isPlaced = false;
    }

    /// <summary>Keeps an auto-sized text from becoming larger, even if it has room.</summary>
    public void SetSizeLimit(float value)
    {
        if (value == sizeLimit)
            return;

        sizeLimit = value;
        isPlaced = false;
    }

    /// <summary>Colours the character at an index of the source text until the text changes.</summary>
    public void SetCharacterColor(int source, Color color)
    {
        (characterColors ??= [])[source] = color;
        isPictured = false;
    }

    /// <summary>The size that the text needs within the given width; 0 means no limit.</summary>
    public Vector2 Preferred(float width)
    {
        Shape();
        if (width <= 0f)
            return preferredFree ??= Measure(0f);

        if (preferredWithin is not { } known || known.Width != width)
            preferredWithin = known = (width, Measure(width));
        return known.Size;
    }

    public Rect CaretArea(int index) => TextCarets.Area(styled, Placed(), index);

    public int IndexAt(Vector2 point) => TextCarets.IndexAt(styled, Placed(), point);

    public void SelectionAreas(int from, int to, List<Rect> areas) => TextCarets.Selection(styled, Placed(), from, to, areas);

    public void Forget()
    {
        isShaped = false;
        isPlaced = false;
        fittingSize = null;
        preferredFree = null;
        preferredWithin = null;
    }

    /// <summary>Draws the text in the present plane of the context, with the upper-left corner of the box at the given position.</summary>
    public void Draw(DrawContext context, Component owner, Vector2 corner, Color color, Material? material)
    {
        if (text.Length == 0 || color.A <= 0f)
            return;

        Placed();
        if (!isPictured)
        {
            isPictured = true;
            picture.Build(styled, layout, format, characterColors);
        }

        material = material.OrNull() ?? format.Font?.Material.OrNull();
        var canvas = context.CanvasFor((RuntimeHelpers.GetHashCode(picture), picture.Version, corner, box, color));
        picture.Sign(context, material);
        if (context.TryRepeat(owner))
            return;

        canvas.Save();
        canvas.Translate(corner.X, corner.Y);
        canvas.Scale(1f, -1f);
        if (format.Clips)
            canvas.ClipRect(new SKRect(0f, 0f, box.X, box.Y), SKClipOperation.Intersect, antialias: true);
        picture.Draw(canvas, color, material);
        canvas.Restore();
    }

    public void Dispose() => picture.Dispose();

    /// <summary>
    /// Measures the text, at its largest font size if it is auto-sized. Otherwise the font size
    /// would depend on the box, and the box on the font size.
    /// </summary>
    private Vector2 Measure(float width) => layout.Measure(format, Face, format.AutoSize ? format.MaxSize : format.Size, width);

    private void Shape()
    {
        var fonts = Fonts;
        if (isShaped && emojiVersion == fonts.Emojis.Version)
            return;

        isShaped = true;
        isPlaced = false;
        fittingSize = null;
        preferredFree = null;
        preferredWithin = null;
        emojiVersion = fonts.Emojis.Version;
        fonts.Reader.Read(text, format.IsRich, format.Style, styled);
        fonts.Shaper.Shape(styled, format, clusters);
    }

    private TextLayout Placed()
    {
        Shape();
        if (isPlaced)
            return layout;

        isPlaced = true;
        isPictured = false;
        layout.Place(format, Face, box, format.AutoSize ? Math.Min(FittingSize, sizeLimit) : format.Size);
        return layout;
    }
}
