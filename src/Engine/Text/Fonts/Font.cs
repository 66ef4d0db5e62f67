using Engine.Drawing;

namespace Engine.Text;

/// <summary>A font with its regular, bold and italic cuts. The file of a cut is read when a text first needs it.</summary>
[NamedByKey]
public sealed class Font
{
    private readonly FontTable table;
    private readonly string[] paths;
    private readonly FontFace?[] faces = new FontFace?[4];

    internal Font(FontTable table, string name, string[] paths)
    {
        this.table = table;
        this.paths = paths;
        Name = name;
    }

    public string Name { get; }

    /// <summary>Text styles divide their outline and shadow values by twice this number before they set them on a material.</summary>
    public int AtlasPadding { get; init; } = 5;

    /// <summary>The material for texts in this font that have none of their own.</summary>
    public Material? Material { get; set; }

    public override string ToString() => Name;

    /// <summary>Returns the cut for bold, italic or both. If the font lacks it, it is derived from another cut.</summary>
    internal FontFace Face(FontStyle style)
    {
        var cut = (style.HasFlag(FontStyle.Bold) ? 1 : 0) + (style.HasFlag(FontStyle.Italic) ? 2 : 0);
        return faces[cut] ??= Load(cut);
    }

    internal void Dispose()
    {
        foreach (var face in faces)
            face?.Dispose();
        Array.Clear(faces);
    }

    private FontFace Load(int cut)
    {
        var isBold = (cut & 1) != 0;
        var isItalic = (cut & 2) != 0;
        var source = paths[cut].Length > 0 ? cut
            : cut == 3 && paths[1].Length > 0 ? 1
            : cut == 3 && paths[2].Length > 0 ? 2
            : 0;
        try
        {
            return FontFace.Load(paths[source], isBold && (source & 1) == 0, isItalic && (source & 2) == 0);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return table.Replace(this, paths[source], cut, e);
        }
    }
}
