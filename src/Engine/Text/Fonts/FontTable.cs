using Engine.Drawing;

namespace Engine.Text;

/// <summary>The fonts that the program ships, by name. A font of the machine never takes the place of one.</summary>
public sealed class FontTable : IDisposable
{
    public const string DefaultName = "Open Sans";

    private readonly Dictionary<string, Font> fonts = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Material> materials = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> reported = [];

    internal FontTable(string folder)
    {
        Folder = folder;
        Shaper = new TextShaper(this);
        Default = Add(DefaultName, "OpenSans-Regular.ttf", "OpenSans-Bold.ttf", "OpenSans-Italic.ttf", "OpenSans-BoldItalic.ttf");
        Fallbacks.Add(Default);
    }

    /// <summary>Where the shipped font files lie.</summary>
    public string Folder { get; }

    public Font Default { get; }

    /// <summary>Where characters come from that a text's own font lacks, in this order.</summary>
    public List<Font> Fallbacks { get; } = [];

    public EmojiTable Emojis { get; } = new();

    public IReadOnlyCollection<Font> All => fonts.Values;

    internal MarkupReader Reader { get; } = new();

    internal TextShaper Shaper { get; }

    /// <summary>Names a font. Its files are paths, or names in the folder of the shipped ones.</summary>
    public Font Add(string name, string regular, string? bold = null, string? italic = null, string? boldItalic = null)
    {
        string[] files = [regular, bold ?? "", italic ?? "", boldItalic ?? ""];
        return fonts[name] = new Font(this, name, [.. files.Select(file => file.Length > 0 ? Path.Combine(Folder, file) : "")]);
    }

    public Font? Find(string? name) => name is not null && fonts.TryGetValue(name, out var font) ? font : null;

    /// <summary>Gives the font of a name; one that nobody has added is reported once and replaced by the default.</summary>
    public Font Get(string name)
    {
        if (Find(name) is { } font)
            return font;

        if (reported.Add(name))
            Log.Error($"There is no font named \"{name}\"; {DefaultName} is shown in its place.");
        return Default;
    }

    /// <summary>Names a font material, so that texts can ask for it in a tag.</summary>
    public void AddMaterial(string name, Material material) => materials[name] = material;

    /// <summary>A text that asks for a material that nobody has added is shown without one.</summary>
    public Material? FindMaterial(string name) => materials.GetValueOrDefault(name).OrNull();

    public void Dispose()
    {
        Emojis.ForgetDrawings();
        foreach (var font in fonts.Values)
            font.Dispose();
    }

    internal FontFace Replace(Font font, string path, int cut, Exception reason)
    {
        if (font == Default)
            throw new InvalidOperationException($"The program's own font cannot be read from {path}: {reason.Message}", reason);

        if (reported.Add(font.Name))
            Log.Error($"The font \"{font.Name}\" cannot be read from {path}: {reason.Message} {DefaultName} is shown in its place.");
        return Default.Face((FontStyle)cut);
    }
}
