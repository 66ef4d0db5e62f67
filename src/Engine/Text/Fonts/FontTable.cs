using Engine.Drawing;

namespace Engine.Text;

/// <summary>The fonts that come with the program, by name. Fonts installed on the machine are never used in their place.</summary>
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

    /// <summary>The folder of the font files that come with the program.</summary>
    public string Folder { get; }

    public Font Default { get; }

    /// <summary>The fonts to search, in this order, for characters that a text's own font lacks.</summary>
    public List<Font> Fallbacks { get; } = [];

    public EmojiTable Emojis { get; } = new();

    public IReadOnlyCollection<Font> All => fonts.Values;

    internal MarkupReader Reader { get; } = new();

    internal TextShaper Shaper { get; }

    /// <summary>Adds a font under a name. Its files are given as paths, or as names within <see cref="Folder"/>.</summary>
    public Font Add(string name, string regular, string? bold = null, string? italic = null, string? boldItalic = null)
    {
        string[] files = [regular, bold ?? "", italic ?? "", boldItalic ?? ""];
        return fonts[name] = new Font(this, name, [.. files.Select(file => file.Length > 0 ? Path.Combine(Folder, file) : "")]);
    }

    public Font? Find(string? name) => name is not null && fonts.TryGetValue(name, out var font) ? font : null;

    /// <summary>Returns the font with the given name. If there is none, that is reported once and the default font is returned.</summary>
    public Font Get(string name)
    {
        if (Find(name) is { } font)
            return font;

        if (reported.Add(name))
            Log.Error($"There is no font named \"{name}\"; {DefaultName} is shown in its place.");
        return Default;
    }

    /// <summary>Adds a font material under a name by which tags in texts can refer to it.</summary>
    public void AddMaterial(string name, Material material) => materials[name] = material;

    /// <summary>Returns the font material with the given name, or null. Texts that refer to a missing material are shown without it.</summary>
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
