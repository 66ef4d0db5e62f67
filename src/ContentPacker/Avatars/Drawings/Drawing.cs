using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentPacker.Avatars;

/// <summary>An SVG file that is drawn in place on the resting figure.</summary>
internal sealed partial class Drawing
{
    public const int MostColours = 5;
    public const string LineColour = "#33202C";

    public static readonly SKRect Field = SKRect.Create(-200f, -80f, 400f, 700f);

    private const string ViewBox = "-200 -80 400 700";

    private static readonly string[] Shapes = ["path", "circle", "ellipse", "rect", "line", "polygon", "polyline", "use"];
    private static readonly string[] Reserved = [LineColour, "#1A0E14", .. ColourRole.OfBody.Select(role => role.Colour)];

    private readonly XElement root;
    private readonly Dictionary<(SlotDrawing, string), SKPicture> pictures = [];

    /// <param name="file">The SVG file.</param>
    /// <param name="isWorn">Whether the thing is drawn on an avatar. Parts with <c>data-worn="no"</c> are only in the shop's picture, those with "yes" never there.</param>
    public Drawing(ContentFile file, bool isWorn = true)
    {
        Path = file.Path;
        root = Parse(file);
        root.Descendants().Where(part => (string?)part.Attribute("data-worn") == (isWorn ? "no" : "yes")).Remove();
        if ((string?)root.Attribute("viewBox") != ViewBox)
            throw Refuse($"The viewBox must be \"{ViewBox}\".");

        Type = (string?)root.Attribute("data-type") ?? throw Refuse("The drawing has no data-type.");
        Groups = [.. root.Descendants().Where(HasSlot).Select(element => new SlotDrawing(element))];
        Roles = [.. ReadColours().Select((colour, index) => new ColourRole($"_col{index + 1}", colour))];
        CheckGroups();
    }

    public string Path { get; }

    public string Type { get; }

    /// <summary>The type that decides the layer. If a drawing has several types, as a dress has, that is the first.</summary>
    public string Layer => Type.Split(',')[0];

    public IReadOnlyList<SlotDrawing> Groups { get; }

    /// <summary>The colours of the thing itself, without those of skin and nails.</summary>
    public IReadOnlyList<ColourRole> Roles { get; }

    public ContentException Refuse(string reason, XElement? place = null) => new(Path, reason, ((IXmlLineInfo)(place ?? root)).LineNumber);

    /// <summary>Draws one group in the figure's units. The given colour roles appear black, except the one that appears white.</summary>
    public void Draw(SKCanvas canvas, SlotDrawing group, IReadOnlyList<ColourRole> black, ColourRole? white)
    {
        var text = Colour().Replace(TextOf(group), match =>
            black.FirstOrDefault(role => role.Colour.Equals(match.Value, StringComparison.OrdinalIgnoreCase)) is not { } role ? match.Value
            : role == white ? "#FFFFFF" : "#000000");
        if (!pictures.TryGetValue((group, text), out var picture))
            pictures[(group, text)] = picture = Record(text, group);
        canvas.DrawPicture(picture);
    }

    private static bool HasSlot(XElement element) => element.Attribute(SlotDrawing.SlotAttribute) is not null;

    private static XElement Parse(ContentFile file)
    {
        try
        {
            return XElement.Load(new MemoryStream(file.Bytes), LoadOptions.SetLineInfo);
        }
        catch (XmlException problem)
        {
            throw new ContentException(file.Path, problem.Message, problem.LineNumber);
        }
    }

    private string[] ReadColours()
    {
        var colours = ((string?)root.Attribute("data-colours") ?? "").ToUpperInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (colours.Length > MostColours)
            throw Refuse($"There is no colour role {colours.Length}: a drawing has at most {MostColours}.");

        var used = root.Elements().SelectMany(child => Colour().Matches(child.ToString())).Select(match => match.Value.ToUpperInvariant()).ToHashSet();
        foreach (var colour in colours)
        {
            if (Reserved.Contains(colour) || colours.Count(other => other == colour) > 1)
                throw Refuse($"{colour} cannot be a colour role: it is that of skin, nails, lines or another role.");
            if (!used.Contains(colour))
                throw Refuse($"Nothing is drawn in the colour role {colour}; colours are written as #RRGGBB.");
        }

        return colours;
    }

    private void CheckGroups()
    {
        if (Groups.FirstOrDefault(group => group.Element.Ancestors().Any(HasSlot)) is { } inner)
            throw Refuse($"The slot \"{inner.Slot}\" lies inside another.", inner.Element);
        if (root.Descendants().FirstOrDefault(IsStray) is { } stray)
            throw Refuse($"This {stray.Name.LocalName} is in no group with a data-slot.", stray);
        if (Groups.Count == 0)
            throw Refuse("No group has a data-slot.");

        static bool IsStray(XElement element) =>
            Shapes.Contains(element.Name.LocalName) && !element.AncestorsAndSelf().Any(at => HasSlot(at) || at.Name.LocalName is "defs" or "clipPath");
    }

    private string TextOf(SlotDrawing group)
    {
        var alone = new XElement(root);
        alone.Descendants().Where(HasSlot).Where((_, index) => Groups[index] != group).Remove();
        alone.SetAttributeValue("data-colours", null);
        alone.SetAttributeValue("width", Field.Width);
        alone.SetAttributeValue("height", Field.Height);
        return alone.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>
    /// Records a group as a picture. It is recorded a second time because only then the picture knows the small area that it covers.
    /// </summary>
    private SKPicture Record(string text, SlotDrawing group)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(new MemoryStream(Encoding.UTF8.GetBytes(text))) ?? throw Refuse("The group cannot be drawn.", group.Element);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Field, useRTree: true);
        canvas.Translate(Field.Left, Field.Top);
        picture.Playback(canvas);
        return recorder.EndRecording();
    }

    [GeneratedRegex("#[0-9A-Fa-f]{6}(?![0-9A-Za-z])")]
    private static partial Regex Colour();
}
