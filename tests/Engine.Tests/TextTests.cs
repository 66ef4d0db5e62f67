/*
 * Lays out texts with a real runtime and checks where lines break, how sizes adapt, how places in
 * the source map to the screen, and how markup, fonts and materials are handled. Layout tests
 * create a text with Show at size 20 and change its properties; the next measurement must reflect
 * each change without a step of the loop. Lines recovers the line breaks from caret positions.
 * Markup tests skip layout and look at the characters and styles that Read returns. The exact
 * widths depend on the default font.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using SkiaSharp;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// Height of one line at size 20, the size that Show sets. It grows in proportion, so size 40
    /// gives 54.48.
    /// </summary>
    private const float LineHeight = 27.24f;
    private const string Smile = "😀";
    /// <summary>
    /// One visible sign of eight chars: three surrogate pairs and two joiners.
    /// </summary>
    private const string Family = "👨‍👩‍👧";

    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_text_wants_the_room_it_takes_and_keeps_to_it()
    {
        var text = Show("A short <b>label</b>");
        // Zero sets no limit: the width is that of the unbroken text.
        var wanted = text.GetPreferredSize(0f, 0f);
        Assert.Equal(120.93f, wanted.X, 0.1f);
        Assert.Equal(LineHeight, wanted.Y, 0.1f);

        text.RectTransform.SizeDelta = wanted;
        // A box of exactly the wanted size must not wrap the text through rounding.
        Assert.Equal(wanted, text.RenderedBounds.Size);

        var within = text.GetPreferredSize(70f, 0f);
        Assert.InRange(within.X, 50f, 70f);
        Assert.Equal(2f * LineHeight, within.Y, 0.1f);
    }

    [Fact]
    public void A_word_longer_than_its_box_breaks_inside_and_all_others_at_blanks()
    {
        var text = Show("to Donaudampfschiff and on", width: 80f);

        // The long word starts on a line of its own, breaks where the box ends, and its rest
        // shares a line with the next word.
        Assert.Equal(["to ", "Donaud", "ampfsch", "iff and ", "on"], Lines(text));

        text.Text = "漢字です、空白なし";
        // Four signs fit on a line, yet the first holds three: the fourth moves down so that the
        // comma does not begin a line.
        Assert.Equal(["漢字で", "す、空白", "なし"], Lines(text));

        text.Text = "to e-mail and self-made";
        // The hyphen in "self-made" allows a break, but the one after the single letter in
        // "e-mail" does not.
        Assert.Equal(["to ", "e-mail ", "and self-", "made"], Lines(text));

        text.Wrapping = TextWrapping.Off;
        Assert.Single(Lines(text));
    }

    /// <summary>
    /// In the first case "from" moves down to keep "here" company. In the second the line above has
    /// only two words, and taking one would leave the other alone there.
    /// </summary>
    [Theory]
    [InlineData("So it goes on from here\nand on", "So it goes on ", "from here\n", "and on")]
    [InlineData("Unbelievable stories here", "Unbelievable stories ", "here")]
    [InlineData("He is not a Donaudampfer", "He is not a ", "Donaudampfer")]
    public void A_word_stands_alone_on_the_last_line_only_where_the_one_above_can_spare_none(string words, params string[] lines) =>
        Assert.Equal(lines, Lines(Show(words, width: 200f)));

    [Fact]
    public void A_word_is_divided_at_a_soft_hyphen_only_where_it_has_no_room()
    {
        var text = Show("auf Donau\u00ADdampf\u00ADschiff", width: 200f);
        // The whole word fits on a line of its own, so it moves down undivided.
        Assert.Equal(["auf ", "Donau\u00ADdampf\u00ADschiff"], Lines(text));

        text.RectTransform.SizeDelta = new Vector2(80f, 200f);
        Assert.Equal(["auf ", "Donau\u00AD", "dampf\u00AD", "schiff"], Lines(text));
        // The hyphen is drawn only where the word is divided, so the widest line is about as wide
        // as "Donau-" with a visible hyphen.
        Assert.Equal(Show("Donau-", width: 80f).RenderedBounds.Width, text.RenderedBounds.Width, 3f);
    }

    [Fact]
    public void An_auto_sized_text_takes_the_largest_size_that_fits_without_cutting_words()
    {
        var text = Show("Reward", width: 100f, height: 200f);
        text.AutoSize = true;
        text.MinSize = 8f;
        text.MaxSize = 40f;

        // Here the width is the limit; with the wide, low box below it is the height.
        Assert.InRange(text.RenderedBounds.Width, 95f, 100.1f);
        Assert.Single(Lines(text));

        text.RectTransform.SizeDelta = new Vector2(1000f, 20f);
        Assert.InRange(text.RenderedBounds.Height, 19f, 20.1f);

        var wanted = text.GetPreferredSize(0f, 0f);
        // The wish is measured at the largest size, 40, where a line is 54.48 high, although the
        // box has only 20.
        Assert.True(wanted.Y > 40f, "The room it asks for must not follow the room it has.");

        // No size would keep the word whole, so none has to be small for it.
        text.MinSize = 20f;
        text.RectTransform.SizeDelta = new Vector2(30f, 400f);
        // At the minimum of 20, even six lines of one letter would be only about 163 high, so a
        // height above 200 proves that the size grew.
        Assert.InRange(text.RenderedBounds.Height, 200f, 400f);
    }

    [Fact]
    public void Texts_that_belong_together_take_the_size_of_the_one_with_the_least_room()
    {
        TextGraphic[] texts = [Show("Plums"), Show("Grapes"), Show("Candied oranges", width: 100f)];
        foreach (var text in texts)
            (text.AutoSize, text.MinSize, text.MaxSize, text.Wrapping) = (true, 8f, 40f, TextWrapping.Off);
        // Both heights are taken while each text still finds its own size, as the reference for
        // everything below.
        var (large, small) = (texts[0].RenderedBounds.Height, texts[2].RenderedBounds.Height);
        Assert.True(small < large / 2f);

        TextGraphic.SizeAlike(texts);
        Assert.All(texts, text => Assert.Equal(small, text.RenderedBounds.Height));

        texts[2].RectTransform.SizeDelta = new Vector2(1000f, 200f);
        // SizeAlike is called once; the group keeps following later changes of box, text and
        // activity.
        Assert.All(texts, text => Assert.Equal(large, text.RenderedBounds.Height));

        texts[2].Text = "Candied oranges and strawberries with a great deal of cream and as much sugar";
        Assert.True(texts[0].RenderedBounds.Height < large);

        texts[2].SceneObject.SetActive(false);
        // An inactive text no longer holds the others down.
        Assert.Equal(large, texts[0].RenderedBounds.Height);
    }

    [Fact]
    public void Words_beside_each_other_stand_on_one_line_whatever_their_letters()
    {
        // The words differ in what rises above and hangs below the line, which would shift them if
        // they were centred by their visible letters.
        var baselines = new[] { "Terms", "Privacy", "one" }.Select(word =>
        {
            var text = Show(word);
            text.Alignment = TextAlignment.Midline | TextAlignment.Center;
            return text.CaretArea(0).Y;
        });

        // Distinct compares the floats exactly, so even a tiny difference between baselines fails.
        Assert.Single(baselines.Distinct());
    }

    [Fact]
    public void A_text_without_room_ends_with_dots_inside_its_box()
    {
        var text = Show("Many words in a box that has no room for them", width: 120f, height: 60f);
        Assert.True(text.RenderedBounds.Height > 60f);

        text.Overflow = TextOverflow.Ellipsis;
        var bounds = text.RenderedBounds;
        // Two lines need 54.48 of the 60 available; a third would need 81.72.
        Assert.Equal(2f * LineHeight, bounds.Height, 0.1f);
        Assert.InRange(bounds.Width, 90f, 120.1f);

        text.Text = "Two lines in a box";
        text.RectTransform.SizeDelta = new Vector2(120f, 2f * LineHeight);
        Assert.False(text.IsCut);
        // Half a unit less than two lines is enough to drop the second.
        text.RectTransform.SizeDelta = new Vector2(120f, 2f * LineHeight - 0.5f);
        Assert.True(text.IsCut, "The second line is left out.");

        text.Text = "My Unpronounceablehomeofsnails here";
        text.RectTransform.SizeDelta = new Vector2(120f, 200f);
        Assert.Equal(4, Lines(text).Count);
        text.Wrapping = TextWrapping.WholeWords;
        // The long word is no longer broken into a second piece. It ends with dots instead, as the
        // width below stays within the box.
        Assert.Equal(3, Lines(text).Count);
        Assert.InRange(text.RenderedBounds.Width, 90f, 120.1f);
    }

    [Fact]
    public void Places_in_the_source_lead_to_places_on_the_screen_and_back()
    {
        runtime.Fonts.Emojis.Add(new EmojiSheet(EmptyPicture(), new Dictionary<string, Rect>
        {
            [Smile] = new(0f, 0f, 4f, 4f),
            [Family] = new(4f, 0f, 4f, 4f),
        }));
        var source = $"a{Smile}<b>b</b>{Family}c\nsecond";
        var text = Show(source);

        // Places where a caret can stand, in UTF-16 units: 1 is before the smile, 6 after the
        // opening tag, 11 after the closing one, 19 after the eight chars of the family, and 21
        // begins the second line.
        int[] stops = [0, 1, 6, 11, 19, 20, 21, 23, source.Length];
        foreach (var stop in stops)
            Assert.Equal(stop, text.IndexAt(text.CaretArea(stop).Center));

        // An index inside an emoji or a tag has no place of its own and shares that of a
        // neighbouring stop.
        Assert.Equal(text.CaretArea(1), text.CaretArea(2));
        Assert.Equal(text.CaretArea(3), text.CaretArea(6));
        Assert.Equal(text.CaretArea(11), text.CaretArea(15));
        // Y grows upwards, so the second line has the smaller value.
        Assert.Equal(text.CaretArea(0).Y - LineHeight, text.CaretArea(21).Y, 0.1f);

        var areas = new List<Rect>();
        // The bounds are given backwards on purpose; the areas still run from 1 to 23, one for
        // each line.
        text.SelectionAreas(23, 1, areas);
        Assert.Equal(2, areas.Count);
        Assert.Equal(text.CaretArea(1).X, areas[0].XMin, 0.01f);
        Assert.Equal(text.CaretArea(23).X, areas[1].XMax, 0.01f);
    }

    [Fact]
    public void An_emoji_without_a_picture_comes_whole_from_the_emoji_font()
    {
        const string Astronaut = "👩‍🚀";
        // The sheet knows the woman but not the astronaut, a sequence that begins with her. Using
        // her picture would tear the sequence apart.
        runtime.Fonts.Emojis.Add(new EmojiSheet(EmptyPicture(), new Dictionary<string, Rect> { [Smile] = new(0f, 0f, 4f, 4f), ["👩"] = new(4f, 0f, 4f, 4f) }));
        runtime.Fonts.Emojis.Font = new EmojiFont(runtime.Fonts.Add("emojis", "NotoEmoji-Bold.ttf"), Color.Black, Color.White);
        var text = Show($"🐙{Astronaut}{Smile}b");

        int[] stops = [0, 2, 7, 9, 10];
        Assert.Equal(stops, stops.Select(stop => text.IndexAt(text.CaretArea(stop).Center)));

        // The distance between neighbouring stops is the width of each sign. The first two come
        // from the font and are equally wide, the smile comes from the sheet and differs.
        float[] rooms = [.. stops.Zip(stops.Skip(1), (from, to) => text.CaretArea(to).X - text.CaretArea(from).X)];
        Assert.Equal(25f, rooms[0], 0.5f);
        Assert.Equal(rooms[0], rooms[1], 0.1f);
        Assert.NotEqual(rooms[0], rooms[2], 0.1f);
    }

    /// <summary>Only words do. Invisible signs of their scripts could otherwise show a text that nobody has read before.</summary>
    [Theory]
    [InlineData("ab שלום 12 עולם cd", "abםלוע12םולשcd")]
    [InlineData("\u061Cword\u061Cpass", "wordpass")]
    [InlineData("\u064Bword\u0640pass", "wordpass")]
    public void Words_that_run_from_right_to_left_stand_in_reading_order(string written, string seen)
    {
        var text = Show(written);

        // Sorting by the centre on the screen gives the order a reader sees from left to right.
        // Signs missing from the expected text, such as blanks and invisible marks, are left out.
        var order = Enumerable.Range(0, text.Text.Length).Where(i => seen.Contains(text.Text[i])).OrderBy(i => CenterOf(text, i));
        Assert.Equal(seen, string.Concat(order.Select(i => text.Text[i])));
    }

    [Theory]
    [InlineData("<color=red><cspace=0.5><material=\"x\">a</color></cspace></material>b", "ab")]
    [InlineData("3 < 5 > 2 <3 <unknown>x</unknown> <color=nothing>", "3 < 5 > 2 <3 <unknown>x</unknown> <color=nothing>")]
    [InlineData("<s>x</s><s color=#ff0000>y</s><#00FF00>z<br><mspace=0.7em>1</mspace><size=50%>q</size>", "xyz\n1q")]
    [InlineData("<uppercase>ab</uppercase><smallcaps>c</smallcaps>", "ABC")]
    public void Tags_are_read_in_any_order_and_unknown_ones_are_shown(string source, string shown)
    {
        // A known tag with a value that cannot be read, such as "color=nothing", is shown like an
        // unknown one.
        Assert.Equal(shown, Read(source).Characters.ToString());

        var escaped = RichText.Escape(source);
        Assert.Equal(source, Read(escaped).Characters.ToString());
        // Escaping again changes nothing, so a text that passes through twice is not spoilt.
        Assert.Equal(escaped, RichText.Escape(escaped));
    }

    [Fact]
    public void Closing_a_tag_ends_the_last_of_its_own_kind_only()
    {
        var text = Read("<color=red><alpha=#80><color=#0000FF><b>a</color>b<alpha=#00>c</b>d");

        CharacterStyle[] styles = [.. Enumerable.Range(0, 4).Select(i => text.Styles[text.StyleNumber(i)])];
        // The first closing tag ends blue and brings red back, although alpha and bold were opened
        // in between or after.
        Assert.Equal([Color.Blue, Color.Red, Color.Red, Color.Red], styles.Select(style => style.Color!.Value));
        // Alpha is kept apart from the colour: 0x80 is 128, and it outlives the closing colour
        // tag.
        Assert.Equal([128, 128, 0, 0], styles.Select(style => (int)MathF.Round(style.Alpha * 255f)));
        Assert.Equal([true, true, true, false], styles.Select(style => style.Has(FontStyle.Bold)));
    }

    [Fact]
    public void A_font_that_cannot_be_read_is_named_once_and_replaced_by_the_shipped_one()
    {
        // Installed before the damaged font is added, so that its message is caught.
        var log = ConsoleInMemory.Install();
        var damaged = Path.GetTempFileName();
        File.WriteAllText(damaged, "no font");

        var text = Show("A short <b>label</b>");
        text.Font = runtime.Fonts.Add("fancy", damaged);
        Assert.Equal(120.93f, text.GetPreferredSize(0f, 0f).X, 0.1f);
        Assert.Same(runtime.Fonts.Default, runtime.Fonts.Get("nobody"));
        // Asked a second time on purpose: the count below allows only one message for each name.
        Assert.Same(runtime.Fonts.Default, runtime.Fonts.Get("nobody"));

        Assert.Equal(2, log.Messages.Count);
        Assert.Contains("fancy", log.Messages[0]);
        Assert.Contains("nobody", log.Messages[1]);
        File.Delete(damaged);
    }

    [Fact]
    public void An_outline_set_on_one_text_leaves_others_with_the_same_material_alone()
    {
        var shared = new Material();
        var (first, second) = (Show("first"), Show("second"));
        first.Material = second.Material = shared;

        first.OwnMaterial.SetFloat("_OutlineWidth", 0.5f);

        Assert.Equal(0f, second.Material.GetFloat("_OutlineWidth"));
        // Asking for the own material replaces the shared one on this text, so Material returns
        // the private copy from then on.
        Assert.Same(first.OwnMaterial, first.Material);
    }

    [Fact]
    public void A_template_says_how_its_texts_look()
    {
        var folder = Directory.CreateTempSubdirectory("texts").FullName;
        // Enums are given as numbers here: 514 becomes MiddleCenter, and 3 is bold and italic
        // together. Corners the gradient does not name keep their default.
        File.WriteAllText(Path.Combine(folder, "label.json"), """
            { "components": [
              { "type": "TextGraphic", "fields": { "text": "Hi", "font": "open sans", "size": 20, "alignment": 514, "style": 3, "gradient": { "topLeft": "#FF0000" } } },
              { "type": "TextRenderer", "fields": { "text": "There", "format": { "size": 2 } } }
            ] }
            """);
        using var other = new Runtime(new RuntimeOptions { ContentFolder = folder });

        var label = other.Resources.Load<TextGraphic>("label").Instantiate();

        var expected = new TextFormat
        {
            Font = other.Fonts.Default,
            Size = 20f,
            Alignment = TextAlignment.MiddleCenter,
            Style = FontStyle.Bold | FontStyle.Italic,
            Gradient = new TextGradient(Color.Red, default, default, default),
        };
        Assert.Equal(("Hi", expected), (label.Text, label.Format));
        Assert.Equal(("There", new TextFormat { Size = 2f }), (label.Get<TextRenderer>()!.Text, label.Get<TextRenderer>()!.Format));
        Directory.Delete(folder, recursive: true);
    }

    private static float CenterOf(TextGraphic text, int index)
    {
        var areas = new List<Rect>();
        // Selects exactly one char, so the first area is that of the sign itself.
        text.SelectionAreas(index, index + 1, areas);
        return areas[0].Center.X;
    }

    /// <summary>Divides the source where the height of the caret changes.</summary>
    private static List<string> Lines(TextGraphic text)
    {
        var lines = new List<string>();
        var start = 0;
        for (var i = 1; i <= text.Text.Length; i++)
        {
            // The comparison is with the start of the current line. In "to e-mail" the caret at 3
            // is the first one lower, so "to " is cut off there with its blank; a line break
            // likewise stays with the line it ends. The end of the text closes the last line, and
            // an empty text gives none.
            if (i < text.Text.Length && text.CaretArea(i).Y == text.CaretArea(start).Y)
                continue;

            lines.Add(text.Text[start..i]);
            start = i;
        }

        return lines;
    }

    /// <summary>
    /// Eight by four pixels, room for two pictures of four by four side by side.
    /// </summary>
    private static Texture EmptyPicture() => new(SKImage.Create(new SKImageInfo(8, 4)));

    private static TextGraphic Show(string source, float width = 300f, float height = 200f)
    {
        var text = new SceneObject("text").AddComponent<TextGraphic>();
        text.Text = source;
        text.Size = 20f;
        text.RectTransform.SizeDelta = new Vector2(width, height);
        return text;
    }

    private static StyledText Read(string source)
    {
        var text = new StyledText();
        new MarkupReader().Read(source, isRich: true, FontStyle.Normal, text);
        return text;
    }
}
