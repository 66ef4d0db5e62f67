/*
 * Checks how styles are found and what their data yields. The constructor points the config to the
 * folder styles/game, and Write puts style files there or into the core folder. Each test writes
 * its files before it first asks Managers.StyleManager for a style. The class keeps its own
 * temporary content and log and does without ScreenFixture.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class StyleTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly RecordingLog reported = RecordingLog.Install();

    public StyleTests()
    {
        content.Write("config/GameConfig.json", """{ "type": "GameConfig", "fields": { "uiConfig": "config/UIConfig" } }""");
        content.Write("config/UIConfig.json", """{ "type": "UIConfig", "fields": { "StylesFolderRelativeToResourcesPath": "styles/game" } }""");
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void Styles_of_the_game_win_and_of_two_with_one_id_the_first_keeps_it()
    {
        Write("ZephraCoreStyles/panel", """{ "Id": "1", "data": { "color": "#FF0000" } }""");
        Write("ZephraCoreStyles/shade", """{ "Id": "2" }""");
        // Has the same id as the core panel, and the green of the game has to win over the red.
        Write("game/panel", """{ "Id": "1", "data": { "color": "#00FF00" } }""");
        Write("game/twin", """{ "Id": "1" }""");
        var styles = Managers.StyleManager;

        Assert.Equal(Color.Green, Assert.IsType<ImageStyle>(styles.GetStyle("1")).Data.Color);
        Assert.Same(styles.GetStyle("1"), styles.GetStyleByLabel("panel"));
        Assert.Equal("shade", styles.GetStyle("2")?.Label);
        // The twin loses the contest for the id but can still be found by its label.
        Assert.Equal("twin", styles.GetStyleByLabel("twin")?.Label);
        Assert.Null(styles.GetStyle("nobody"));
        // Only the clash inside the game folder is an error; replacing a core style is not
        // reported.
        Assert.Equal("Add Style :: Failed - twin has the same id as panel", Assert.Single(reported.Errors));
    }

    [Fact]
    public void A_preferred_style_that_is_missing_leaves_nothing_except_for_buttons()
    {
        Write("game/face", """{ "Id": "1", "data": { "color": "#00FF00" } }""");
        var face = (ImageStyle)Managers.StyleManager.GetStyle("1")!;

        Assert.Same(face.Data, new MaskStyleData { UseReferenceImageStyle = true, ImageStyleReference = face }.GetImageStyleData());
        // A mask that should use a reference but has none yields null, whereas a button in the
        // same position falls back on its own background and text style.
        Assert.Null(new MaskStyleData { UseReferenceImageStyle = true }.GetImageStyleData());
        var button = new ButtonStyleData { UseReferenceBackgroundStyle = true };
        Assert.Same(button.BackgroundStyle, button.GetBackgroundStyleData());
        Assert.Same(button.TextStyle, button.GetTextStyleData());
    }

    [Fact]
    public void A_text_style_has_one_material_for_all_and_makes_a_new_one_when_it_is_changed()
    {
        Write("game/title", """
            { "Id": "1", "data": { "overrideMaterialSettings": true, "overrideOutlineMaterialSettings": true, "hasOutline": true, "outlineWidth": 0.5 } }
            """, "TextStyle");
        var style = (TextStyle)Managers.StyleManager.GetStyle("1")!;
        var changes = 0;
        style.RegisterToChange(_ => changes++);

        var material = style.Data.GetMaterial()!;
        Assert.Same(material, style.Data.GetMaterial());
        // The material gets a tenth of the width in the style: 0.5 becomes 0.05, and after the
        // change below 1 becomes 0.1.
        Assert.Equal(0.05f, material.GetFloat("_OutlineWidth"), 4);
        Assert.Equal(StyleFonts.Text, style.Data.Font);

        // Replaces only the width, and the outline stays switched on. The change is announced
        // once, and the material asked for afterwards must no longer have the old width.
        FieldJson.Overwrite("""{ "data": { "outlineWidth": 1 } }""", style);

        Assert.Equal(1, changes);
        Assert.Equal(0.1f, style.Data.GetMaterial()!.GetFloat("_OutlineWidth"), 4);
    }

    /// <summary>
    /// The name includes the folder below styles, and its last part becomes the label. The fields
    /// are inserted as raw JSON, and the type decides which style class is created.
    /// </summary>
    private void Write(string name, string fields, string type = "ImageStyle") =>
        content.Write($"styles/{name}.json", $$"""{ "type": "{{type}}", "fields": {{fields}} }""");
}
