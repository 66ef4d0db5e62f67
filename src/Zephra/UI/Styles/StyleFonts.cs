using Engine.Drawing;
using Engine.Text;

namespace Zephra.UI;

/// <summary>Registers the fonts that styles can use, with the default ones for styles that name none.</summary>
public static class StyleFonts
{
    private const string TextName = "zep_arial_sdf";
    private const string TitleName = "sinkin_sans_700bold_sdf";
    private const string FilteredWords = "_mat_filtered_words";

    /// <summary>Further fonts in which players can write on their creations.</summary>
    private static readonly (string Name, string File)[] Letters =
    [
        ("letters_comic", "ComicNeue-Bold.otf"), ("letters_round", "Quicksand-Bold.ttf"), ("letters_poster", "BebasNeue-Bold.otf"), ("letters_sign", "Lobster.otf"),
        ("letters_sweet", "LeckerliOne-Regular.ttf"), ("letters_pen", "DancingScript-Bold.otf"), ("letters_brush", "KaushanScript-Regular.otf"),
    ];

    public static Font Text => App.Fonts.Find(TextName) ??
        Add(TextName, "OpenSans-SemiBold.ttf", "OpenSans-ExtraBold.ttf", "OpenSans-SemiBoldItalic.ttf", "OpenSans-ExtraBoldItalic.ttf");

    public static Font Title => App.Fonts.Find(TitleName) ?? Add(TitleName, "OpenSans-ExtraBold.ttf", null, "OpenSans-ExtraBoldItalic.ttf", null);

    /// <summary>The name of the material in which a text shows the words that the safety filter has found.</summary>
    public static string FilteredWordsMaterial(Font? font) => (font ?? App.Fonts.Default).Name + FilteredWords;

    /// <summary>Registers the fonts by name, so that style files can refer to them.</summary>
    internal static void Register()
    {
        _ = (Text, Title);
        foreach (var (name, file) in Letters)
            _ = App.Fonts.Find(name) ?? Add(name, file, null, null, null);
        App.Fonts.Emojis.Font ??= new EmojiFont(App.Fonts.Add("emojis", "NotoEmoji-Bold.ttf"), Color.FromBytes(0x4A, 0x30, 0x40), Color.White);
    }

    private static Font Add(string name, string regular, string? bold, string? italic, string? boldItalic)
    {
        var font = App.Fonts.Add(name, regular, bold, italic, boldItalic);

        // White letters with a coral outline that is thick enough to join into a band.
        var marked = new Material();
        marked.SetKeyword("OUTLINE_ON", true);
        marked.SetFloat("_OutlineWidth", 2f);
        marked.SetColor("_OutlineColor", Color.FromBytes(0xE8, 0x65, 0x7A));
        App.Fonts.AddMaterial(FilteredWordsMaterial(font), marked);
        return font;
    }
}
