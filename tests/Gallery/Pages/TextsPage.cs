/*
 * Draws a page of 1000 x 1000 units full of text samples, each in its own sand-coloured box. Show
 * registers the emoji first, then creates the page with its camera and canvas, and fills it from
 * top to bottom: languages, tags, materials, alignments, overflows. All samples go through Add,
 * which returns the text so that callers can still change its colour or material. Positions are
 * written by hand, so a change to one band's height affects where the next may begin.
 */
using System.Numerics;
using System.Text;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>What texts can look like: languages, tags, emoji, outlines, gradients and every alignment.</summary>
internal sealed class TextsPage
{
    /// <summary>
    /// Left edge of the first column; the rightmost boxes end at 980 and leave the same space on
    /// the other side.
    /// </summary>
    private const float Margin = 20f;

    private static readonly Color Night = Color.FromBytes(52, 44, 84);
    private static readonly Color Paper = Color.FromBytes(255, 248, 236);
    private static readonly Color Sand = Color.FromBytes(240, 222, 196);
    private static readonly Color Coral = Color.FromBytes(240, 110, 96);

    private readonly Transform page;

    private TextsPage()
    {
        var camera = ScreenCanvas.AddCamera();
        camera.Clear = CameraClear.Color;
        camera.Background = Paper;
        page = new SceneObject("page", ScreenCanvas.Add(camera).Transform, rect: true).Transform;
        ((RectTransform)page).SizeDelta = new Vector2(1000f);
    }

    public static void Show()
    {
        // Comes before any text is made, so that the sheet and the emoji font are there when texts
        // look up their glyphs.
        AddFaces();
        var page = new TextsPage();
        page.AddLanguages();
        page.AddTags();
        page.AddMaterials();
        page.AddAlignments();
        page.AddOverflows();
    }

    /// <summary>Two faces and a flag stand for the sheets that the content brings; all others come from the font.</summary>
    private static void AddFaces()
    {
        const string Sheet = """
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 192 64'>
              <circle cx='32' cy='32' r='29' fill='#ffc83d'/><circle cx='22' cy='26' r='4'/><circle cx='42' cy='26' r='4'/>
              <path d='M18 38q14 16 28 0' fill='none' stroke='#000' stroke-width='4'/>
              <path d='M96 56C40 20 84-4 96 18c12-22 56 2 0 38z' fill='#e8384f'/>
              <rect x='130' y='12' width='60' height='40' fill='#c8102e'/><path d='M150 12v40M130 32h60' stroke='#fff' stroke-width='7'/>
            </svg>
            """;
        // The picture is 192 units wide and decoded at 384 pixels, twice the size. Each cell of 64
        // units therefore covers 128 pixels, and the cells start at 0, 128 and 256. The rectangles
        // are in pixels, so they must change with longestSide.
        App.Fonts.Emojis.Add(new EmojiSheet(Texture.Decode(Encoding.UTF8.GetBytes(Sheet), "faces", longestSide: 384), new Dictionary<string, Rect>
        {
            ["😀"] = new(0f, 0f, 128f, 128f),
            ["❤️"] = new(128f, 0f, 128f, 128f),
            ["🇩🇰"] = new(256f, 0f, 128f, 128f),
        }));
        // Serves the emoji that the sheet lacks, such as the octopus in AddMaterials.
        App.Fonts.Emojis.Font = new EmojiFont(App.Fonts.Add("emojis", "NotoEmoji-Bold.ttf"), Night, Color.White);
    }

    /// <summary>
    /// Takes x and y from the page's top left corner, with y growing downwards. The text is a child
    /// of its box and follows its size.
    /// </summary>
    private TextGraphic Add(string source, float x, float y, float width, float height, TextFormat format)
    {
        var box = new SceneObject("box", page, rect: true).AddComponent<Image>();
        box.Color = Sand;
        var rect = box.RectTransform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0f, 1f);
        // The sign is turned because anchored positions grow upwards: a y of 130 becomes -130.
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SizeDelta = new Vector2(width, height);

        var text = new SceneObject("text", rect, rect: true).AddComponent<TextGraphic>();
        text.Text = source;
        text.Color = Night;
        text.Format = format;
        // Leaves a narrow rim of the box visible, so one can see where the text reaches its
        // bounds.
        text.RectTransform.Stretch(4f, 2f, 4f, 2f);
        return text;
    }

    private void AddLanguages()
    {
        var format = new TextFormat { Size = 21f };
        // Three columns of 310 with gaps of 15: 20 to 330, 345 to 655 and 670 to 980.
        Add("The quick brown fox jumps over the lazy dog and finds an office full of waffles.", Margin, 20f, 310f, 95f, format);
        Add("Zwölf Boxkämpfer jagen Viktor quer über den großen Sylter Deich: Übergrößenträger!", 345f, 20f, 310f, 95f, format);
        Add("Høj bly gom vandt fræk sexquiz på wc. Rødgrød med fløde, blåbær og æbler.", 670f, 20f, 310f, 95f, format);
    }

    private void AddTags()
    {
        // The last two pieces only look like tags: a lone "<3" and an unknown name show how the
        // parser treats them.
        const string Tags =
            "<b>bold</b> <i>italic</i> <b><i>both</i></b> <u>under</u> <s>struck</s> <s color=#F06E60>was 90</s> " +
            "<color=#F06E60>coral</color> <mark=#FFC83D80>marked</mark> x<sup>2</sup> H<sub>2</sub>O <smallcaps>Small Caps</smallcaps> " +
            "<size=150%>large</size> <size=70%>small</size> <mspace=0.7em>12</mspace>:<mspace=0.7em>11</mspace> <cspace=4>wide</cspace> " +
            "<alpha=#50>pale</alpha> <3 <unknown>";
        // The width of 635 spans two columns and their gap: 310 + 15 + 310.
        Add(Tags, Margin, 130f, 635f, 110f, new TextFormat { Size = 23f });
        // Mixes emoji of two sizes with Hebrew around a number, which tests the order of
        // right-to-left text.
        Add("Emoji 😀 at ❤️ the 🇩🇰 size <size=42>😀 of</size> the text, שלום 123 עולם.", 670f, 130f, 310f, 110f, new TextFormat { Size = 23f });
    }

    private void AddMaterials()
    {
        var format = new TextFormat { Size = 46f, Alignment = TextAlignment.MiddleCenter, Style = FontStyle.Bold };
        var outlined = Add("Lines 🐙", Margin, 255f, 230f, 75f, format);
        outlined.Color = Color.White;
        // Changes go to the text's own material, so the other samples keep their look although
        // they share a format.
        outlined.OwnMaterial.SetKeyword("OUTLINE_ON", true);
        outlined.OwnMaterial.SetFloat("_OutlineWidth", 0.7f);
        outlined.OwnMaterial.SetColor("_OutlineColor", Night);

        var shadowed = Add("Shadow", 263f, 255f, 230f, 75f, format);
        shadowed.Color = Coral;
        shadowed.OwnMaterial.SetKeyword("UNDERLAY_ON", true);
        shadowed.OwnMaterial.SetFloat("_UnderlayOffsetY", -0.6f);
        shadowed.OwnMaterial.SetFloat("_UnderlaySoftness", 0.5f);

        var carved = Add("Inner", 506f, 255f, 230f, 75f, format);
        carved.Color = Coral;
        // Uses the inner keyword in place of the one above, with an offset on both axes and a
        // colour of its own.
        carved.OwnMaterial.SetKeyword("UNDERLAY_INNER", true);
        carved.OwnMaterial.SetFloat("_UnderlayOffsetX", 0.3f);
        carved.OwnMaterial.SetFloat("_UnderlayOffsetY", -0.4f);
        carved.OwnMaterial.SetColor("_UnderlayColor", Night);

        var (sun, fire) = (Color.FromBytes(255, 190, 40), Color.FromBytes(220, 40, 80));
        // Replaces the dark colour that Add sets, so that it does not darken the gradient.
        Add("Gradient", 750f, 255f, 230f, 75f, format with { Gradient = new TextGradient(sun, sun, fire, fire) }).Color = Color.White;
    }

    private void AddAlignments()
    {
        TextAlignment[] bands =
            [TextAlignment.Top, TextAlignment.Middle, TextAlignment.Bottom, TextAlignment.Baseline, TextAlignment.Midline, TextAlignment.Capline];
        TextAlignment[] modes =
            [TextAlignment.Left, TextAlignment.Center, TextAlignment.Right, TextAlignment.Justified, TextAlignment.Flush, TextAlignment.GeometryCenter];
        for (var row = 0; row < bands.Length; row++)
        {
            for (var column = 0; column < modes.Length; column++)
            {
                // An alignment joins one vertical band and one horizontal mode with a bitwise or.
                // Six of each make 36 boxes.
                var format = new TextFormat { Size = 15f, Alignment = bands[row] | modes[column] };
                // The last column starts at 20 + 5 * 162 = 830 and ends at 980. The last row
                // starts at 345 + 5 * 80 = 745 and ends at 815, just above the overflow samples at
                // 830.
                Add($"{bands[row]} and {modes[column]} in a small box", Margin + column * 162f, 345f + row * 80f, 150f, 70f, format);
            }
        }
    }

    private void AddOverflows()
    {
        const string Long = "This text is longer than its box, whatever one does";
        var format = new TextFormat { Size = 21f };
        // The same long text in equal boxes makes the overflow modes comparable. Boxes of 182 with
        // gaps of 12 start 194 apart: 20, 214, 408, 602, 796.
        Add(Long, Margin, 830f, 182f, 64f, format with { Overflow = TextOverflow.Ellipsis });
        Add(Long, 214f, 830f, 182f, 64f, format with { Overflow = TextOverflow.Truncate });
        // Wrapping is off as well, so the text stays on one line and runs past the side of its
        // box, where it is clipped.
        Add(Long, 408f, 830f, 182f, 64f, format with { Overflow = TextOverflow.Clip, Wrapping = TextWrapping.Off });
        Add("Fitted", 602f, 830f, 182f, 64f, format with { AutoSize = true, Alignment = TextAlignment.MiddleCenter });
        // Automatic size with a long text, beside the short one before it; the lower limit of 6
        // lets it become very small. This box is 2 wider so that the row ends at 980.
        Add(Long, 796f, 830f, 184f, 64f, format with { AutoSize = true, MinSize = 6f, Alignment = TextAlignment.MiddleCenter });
        Add("Spaced letters", Margin, 910f, 310f, 50f, format with { CharacterSpacing = 20f });
        Add("Spaced words of a text", 345f, 910f, 310f, 50f, format with { WordSpacing = 60f });
        // Has no spaces, and its characters must come from a font that covers Japanese.
        Add("漢字ひらがな", 670f, 910f, 310f, 50f, format);
    }
}
