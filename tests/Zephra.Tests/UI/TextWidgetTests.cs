/*
 * Pins down how text widgets treat partial layout data, markup and bubble size. Each test writes a
 * layout called "screen", opens it through the fixture and drives the widget by its public
 * methods. The markup tests share one rule: tags count when they come from a localized text or
 * from the widget's own highlighting, not when they arrive as plain text or as an argument.
 */
using Engine.Text;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class TextWidgetTests : ScreenFixture
{
    [Fact]
    public void A_part_of_a_layout_changes_only_what_it_mentions()
    {
        Write("screen", """{ "id": "screen", "children": [{ "type": "text", "instance-id": "text", "localize-key": "HELLO", "inline-font-size": 30 }] }""");
        var text = Open("screen").GetComponentById<TextUI>("text")!;
        text.SetText("Mia");
        text.SetEnabled(false);

        // The key is the same HELLO as before, so the text set by code survives, and the size
        // stays 30 although this part says 22.5. The maximum size and the best-fit flag do change,
        // and the disabled look (alpha 0.5) is kept.
        text.SetPropertiesFromData(JsonText.ReadObject("""{ "localize-key": "HELLO", "inline-font-size": 22.5, "inline-max-size": 50.0, "inline-best-fit": false }"""));

        Assert.Equal(("Mia", 30f, 50f, false), (text.Text.Text, text.Text.Size, text.Text.MaxSize, text.Text.AutoSize));
        Assert.Equal(0.5f, text.Text.Color.A);
        Assert.Equal(30f, JsonText.ReadObject(JsonText.Write(text.ToData())).GetFloat("inline-font-size"));
    }

    [Fact]
    public void Only_the_marks_around_filtered_words_are_markup()
    {
        Write("screen", """{ "id": "screen", "children": [{ "type": "text-bubble", "instance-id": "bubble" }] }""");
        var bubble = Open("screen").GetComponentById<TextBubbleUI>("bubble")!;

        // Ends are inclusive: in this string 3 to 6 is "call" and 8 to 10 is "555". The range 9 to
        // 40 overlaps the second and runs past the last index, 14, and must add no marks of its
        // own.
        bubble.SetTextAndHighlightWords("<b>call 555</b>", Found((3, 6), (8, 10), (9, 40)));

        var shown = bubble.Text.Text;
        Assert.True(shown.IsRich);
        Assert.StartsWith(RichText.Escape("<b>") + "<material=\"", shown.Text);
        Assert.Contains("<cspace=0.5><color=\"white\">call</material></cspace></color> ", shown.Text);
        Assert.EndsWith(">555</material></cspace></color>" + RichText.Escape("</b>"), shown.Text);

        // The bubble shows another message next.
        bubble.SetText("<b>Hi</b>");
        // The variable refers to the live graphic, so it shows the new message here. Rich mode has
        // to be off again, or the typed tags would be read.
        Assert.Equal(("<b>Hi</b>", false), (shown.Text, shown.IsRich));
    }

    [Fact]
    public void A_player_s_name_inside_a_text_is_never_markup()
    {
        Write("screen", """{ "id": "screen", "children": [{ "type": "text", "instance-id": "text" }] }""");
        var text = Open("screen").GetComponentById<TextUI>("text")!;

        // The tags of the pattern stay markup, while the string argument is escaped before it is
        // filled in.
        text.SetLocalizeKey("{0} has <b>{1}</b> friends", ["<size=900>Tom", 3]);

        Assert.Equal(RichText.Escape("<size=900>") + "Tom has <b>3</b> friends", text.Text.Text);
    }

    [Fact]
    public void A_text_that_code_gives_is_no_markup_even_in_a_style_that_reads_tags()
    {
        WriteContent("styles/ZephraCoreStyles/RICH.json", """{ "type": "TextStyle", "fields": { "Id": "rich", "data": { "richText": true, "font": "zep_arial_sdf" } } }""");
        Write("screen", """{ "id": "screen", "children": [{ "type": "text", "instance-id": "text", "style": "rich" }] }""");
        var text = Open("screen").GetComponentById<TextUI>("text")!;
        Assert.True(text.Text.IsRich);

        text.SetText("<size=900>Tom");
        // Applying the style again must not bring its richText back while the text comes from
        // code; setting a localize key does.
        text.UpdateInlineStyleOverrides();
        Assert.Equal(("<size=900>Tom", false), (text.Text.Text, text.Text.IsRich));

        text.SetLocalizeKey("<b>Hello</b>");
        Assert.True(text.Text.IsRich);
    }

    [Fact]
    public void A_bubble_lies_close_around_its_lines()
    {
        Write("screen", """
            { "id": "screen", "children": [{ "type": "text-bubble", "instance-id": "bubble", "width": 300, "inline-best-fit": false, "inline-font-size": 30 }] }
            """);
        var bubble = Open("screen").GetComponentById<TextBubbleUI>("bubble")!;
        Assert.Equal(0f, bubble.GetHeight(300f));

        bubble.SetText("Hi");
        // The sizes are read after a frame has run, since the new text changes the layout.
        Script.RunFrames();
        var (width, height) = (bubble.Background.RectTransform.Width, bubble.RectTransform.Height);
        Assert.InRange(width, 20f, 60f);

        bubble.SetText("A message that is much too long for one line of this bubble");
        Script.RunFrames();
        Assert.InRange(bubble.Background.RectTransform.Width, 200f, 300f);
        Assert.True(bubble.RectTransform.Height > height * 2f);
        // The height foretold for a width of 300 has to agree, within 1, with the one the layout
        // really gave.
        Assert.Equal(bubble.RectTransform.Height, bubble.GetHeight(300f), 1f);
    }

    private static FilteringInfo Found(params (int Start, int End)[] parts) =>
        new() { FilteredParts = [.. parts.Select(part => new FilteredParts { Start = part.Start, End = part.End })] };
}
