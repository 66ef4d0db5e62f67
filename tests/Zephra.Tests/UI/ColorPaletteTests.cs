/*
 * Checks how palettes are looked up by id and how the freely available colours are gathered from
 * the palettes that the game's configuration names. Palettes and configuration are written as
 * content, loaded, placed in the asset store and picked up by RefreshData.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ColorPaletteTests : ScreenFixture
{
    [Fact]
    public void Unknown_palettes_are_the_default_one_and_the_free_colours_are_those_of_the_game()
    {
        // Before any data is read the set is empty and not null.
        Assert.Empty(Managers.ColorPaletteManager.GetDefaultColorSet());
        WriteContent("config/a.json", """{ "type": "ColorPalette", "fields": { "id": "a", "colorColumns": 2, "colorRows": 1, "serializedColors": ["#FF0000", "#00FF00"] } }""");
        WriteContent("config/PaletteDefault.json", """{ "type": "ColorPalette", "fields": { "colorColumns": 1, "colorRows": 1, "serializedColors": ["#0000FF"] } }""");
        WriteContent("config/Other.json", """{ "type": "GameConfig", "fields": { "DefaultColorPaletteIds": ["a", "unknown"] } }""");
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Other");
        var (reds, standard) = (App.Resources.Load<ColorPalette>("config/a"), App.Resources.Load<ColorPalette>("config/PaletteDefault"));
        Assets.Assets["PaletteDefault"] = standard;
        Assets.Assets[CatalogLabels.COLOR_PALETTE] = new List<ColorPalette> { reds };

        Managers.ColorPaletteManager.RefreshData();

        // No palette has the id "b", so the default one stands in for it.
        Assert.Equal([reds, standard], Managers.ColorPaletteManager.GetPalettes(["a", "b"]));
        // "a" gives red and green; "unknown" falls back to the default palette, which adds blue.
        Assert.True(Managers.ColorPaletteManager.GetDefaultColorSet().SetEquals([Color.Red, Color.Green, Color.Blue]));
    }
}
