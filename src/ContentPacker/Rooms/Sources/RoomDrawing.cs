using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using ContentPacker.Avatars;
using SkiaSharp;
using Svg.Skia;

namespace ContentPacker.Rooms;

/// <summary>The SVG file of a prop, a floor or a wall.</summary>
internal sealed class RoomDrawing
{
    public const int MostColours = 3;

    private const int LongestSide = 8192;
    private const string Over = "over";
    private const string InsteadOf = "insteadOf";

    private readonly XElement root;

    public RoomDrawing(ContentFile file)
    {
        File = file;
        try
        {
            root = XDocument.Load(new MemoryStream(file.Bytes), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            throw new ContentException(file.Path, problem.Message, Math.Max(1, problem.LineNumber));
        }

        var numbers = ((string?)root.Attribute("viewBox") ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToList();
        ViewBox = numbers is [var left, var top, > 0f and <= LongestSide and var width, > 0f and <= LongestSide and var height] && float.IsFinite(left + top)
            ? SKRect.Create(left, top, width, height)
            : throw new ContentException(file.Path, $"The drawing needs a viewBox of four numbers, at most {LongestSide} wide and high.");

        var metadata = root.Element(root.Name.Namespace + "metadata");
        Metadata = SourceValue.Parse(metadata?.Value ?? "{}", file.Path, (metadata as IXmlLineInfo)?.LineNumber ?? 1);
        Colours = ReadColours();
        if (Metadata["when"] is not { } when)
            return;

        When = Metadata.Only(Over, InsteadOf, "when")["when"]!.Text;
        Below = Metadata[Over]?.Items ?? Metadata.Need(InsteadOf).Items;
        HidesWhatIsBelow = Metadata[InsteadOf] is not null;
    }

    public ContentFile File { get; }

    public string Name => File.Key;

    public SKRect ViewBox { get; }

    public SourceValue Metadata { get; }

    /// <summary>The colours that players can change.</summary>
    public IReadOnlyList<ColourRole> Colours { get; }

    /// <summary>The drawing's covers, such as snow. The first one whose switch is on is shown.</summary>
    public IReadOnlyList<Cover> Covers { get; init; } = [];

    /// <summary>The switch that shows this drawing on top of others; null for a drawing that stands on its own.</summary>
    public string? When { get; }

    /// <summary>The names of the drawings that this one covers.</summary>
    public IReadOnlyList<SourceValue> Below { get; } = [];

    public bool HidesWhatIsBelow { get; }

    public bool Has(string id) => Find(root, id) is not null;

    /// <summary>Draws the element with an id, or the whole drawing without an id. Elements that are to be left out are not drawn.</summary>
    public RoomPicture Draw(float scale, string? id = null, params IEnumerable<string> leftOut) => Draw(ViewBox, scale, [Part(id, leftOut, new XElement(root))]);

    /// <summary>Draws the same under a cover.</summary>
    public RoomPicture Draw(Cover cover, float scale, string? id = null, params IEnumerable<string> leftOut)
    {
        var parts = Under(cover).Where(drawing => id is null || drawing.Has(id)).Select(drawing => drawing.Part(id, leftOut, new XElement(drawing.root))).ToList();
        return Draw(parts.Select(part => part.Place).Aggregate(SKRect.Union), scale, parts);
    }

    /// <summary>Draws a floor tile under a cover. The picture is as large as the cover, so it may contain the tile several times.</summary>
    public RoomPicture DrawTile(Cover cover)
    {
        var area = cover.Layers.Select(layer => layer.ViewBox).Aggregate(ViewBox, SKRect.Union);
        return Draw(area, 1f, Under(cover).SelectMany(drawing => drawing.Tiles(area)));
    }

    /// <summary>Draws with all changeable colours in black, except one in white.</summary>
    public RoomPicture DrawShare(ColourRole? white, float scale, string? id, IEnumerable<string> leftOut) => Draw(ViewBox, scale, [Part(id, leftOut, InBlack(white))]);

    /// <summary>Records the whole drawing without one element, in its own units and coloured as by <see cref="DrawShare"/>.</summary>
    public SKPicture Record(ColourRole? white, string leftOut)
    {
        var svg = Colours.Count > 0 ? InBlack(white) : new XElement(root);
        if (svg.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == leftOut) is { } hidden)
            Hide(hidden);
        return Record(svg);
    }

    private static XElement? Find(XElement svg, string id) => svg.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == id);

    /// <summary>Hides an element by moving it into definitions. It is not removed, because visible elements may use parts of it.</summary>
    private static void Hide(XElement element)
    {
        var definitions = new XElement(element.Name.Namespace + "defs");
        element.ReplaceWith(definitions);
        definitions.Add(element);
    }

    private ColourRole[] ReadColours()
    {
        var colours = ((string?)root.Attribute("data-colours") ?? "").ToUpperInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (colours.Length > MostColours)
            throw new ContentException(File.Path, $"A prop can be dyed in at most {MostColours} colours.");
        if (colours.FirstOrDefault(colour => !root.ToString().Contains($"\"{colour}\"", StringComparison.OrdinalIgnoreCase)) is { } unused)
            throw new ContentException(File.Path, $"Nothing is drawn in {unused}, which data-colours names.");

        return [.. colours.Select(colour => new ColourRole("", colour))];
    }

    private XElement InBlack(ColourRole? white)
    {
        var svg = new XElement(root);
        svg.SetAttributeValue("data-colours", null);
        foreach (var paint in svg.Descendants().Attributes())
        {
            if (Colours.FirstOrDefault(role => role.Colour.Equals(paint.Value, StringComparison.OrdinalIgnoreCase)) is { } role)
                paint.Value = role == white ? "#FFFFFF" : "#000000";
        }

        return svg;
    }

    private static RoomPicture Draw(SKRect area, float scale, IEnumerable<(SKRect Place, SKPicture Picture)> parts)
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        foreach (var (place, picture) in parts)
        {
            using var shown = picture;
            canvas.Save();
            canvas.Translate(place.Left - area.Left, place.Top - area.Top);
            canvas.ClipRect(SKRect.Create(place.Size));
            canvas.DrawPicture(shown);
            canvas.Restore();
        }

        return new RoomPicture(bitmap, new Vector2(area.Left, area.Top), scale);
    }

    private IEnumerable<RoomDrawing> Under(Cover cover) => cover.HidesAll ? cover.Layers : cover.Layers.Prepend(this);

    private IEnumerable<(SKRect Place, SKPicture Picture)> Tiles(SKRect area)
    {
        if (area.Width % ViewBox.Width != 0f || area.Height % ViewBox.Height != 0f)
            throw new ContentException(File.Path, "What lies on a floor is as large as one or more of its tiles.");

        for (var y = area.Top; y < area.Bottom; y += ViewBox.Height)
        {
            for (var x = area.Left; x < area.Right; x += ViewBox.Width)
                yield return (SKRect.Create(x, y, ViewBox.Width, ViewBox.Height), Part(null, [], new XElement(root)).Picture);
        }
    }

    private (SKRect Place, SKPicture Picture) Part(string? id, IEnumerable<string> leftOut, XElement svg)
    {
        var shown = id is null ? svg : Find(svg, id)!;
        var beside = shown.AncestorsAndSelf().SelectMany(element => element.ElementsBeforeSelf().Concat(element.ElementsAfterSelf()));
        var within = shown.Descendants().Where(element => leftOut.Contains((string?)element.Attribute("id")));
        foreach (var element in beside.Concat(within).ToList())
            Hide(element);
        return (ViewBox, Record(svg));
    }

    /// <summary>Records a picture in the drawing's own units, counted from its upper-left corner.</summary>
    private SKPicture Record(XElement svg)
    {
        svg.SetAttributeValue("width", ViewBox.Width);
        svg.SetAttributeValue("height", ViewBox.Height);

        // The reader disposes of its picture when it is disposed of itself.
        using var reader = new SKSvg();
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(SKRect.Create(ViewBox.Size), useRTree: true).DrawPicture(Read(reader, svg));
        return recorder.EndRecording();
    }

    private SKPicture Read(SKSvg reader, XElement svg)
    {
        try
        {
            return reader.FromSvg(svg.ToString(SaveOptions.DisableFormatting)) ?? throw new InvalidDataException("It is empty.");
        }
        catch (Exception problem)
        {
            throw new ContentException(File.Path, $"The drawing cannot be read: {problem.Message}");
        }
    }
}
