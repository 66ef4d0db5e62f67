/*
 * Tests how layout patches are chosen by device and orientation, merged with style patches and
 * applied to a screen. The constructor reads one configuration for "shop-id" and writes a layout
 * whose probe "a" starts with the text "original" and a size of 10 by 10. Device patches change
 * the text and the style patch changes the height, so the two can be told apart in the result.
 * Tests that need other patches overwrite these assets before they open the screen.
 */
namespace Zephra.Tests.UI;

public sealed class PatchTests : ScreenFixture
{
    /// <summary>
    /// Desktop and style have only a landscape entry. The cases below expect both to be used in
    /// portrait as well.
    /// </summary>
    private const string Config = """
        { "version": 1, "patches": [{ "id": "p", "loadable-id": "shop-id",
            "desktop-patches": { "landscape": "desktop" },
            "tablet-patches": { "landscape": "tablet-landscape", "portrait": "tablet-portrait" },
            "phone-patches": { "landscape": "phone-landscape", "portrait": "phone-portrait" },
            "style-patches": { "landscape": "style" } }] }
        """;

    public PatchTests()
    {
        Write("shop", """{ "children": [{ "type": "probe", "instance-id": "a", "text": "original", "width": 10, "height": 10 }] }""");
        foreach (var variant in (string[])["desktop", "tablet-landscape", "tablet-portrait", "phone-landscape", "phone-portrait"])
            Write(variant, $$"""{ "version": 2, "patchEntries": { "a": { "text": "{{variant}}" } } }""");
        Write("style", """{ "version": 2, "patchEntries": { "a": { "height": 30 } } }""");
        Managers.PatchesManager.ReadConfigs(new TextAsset(Config, "patches"));
    }

    /// <summary>
    /// The four flags are desktop, phone, tablet and landscape. Desktop gives the same layout with
    /// either value of landscape, while phone and tablet have one for each.
    /// </summary>
    [Theory]
    [InlineData(true, false, false, true, "desktop")]
    [InlineData(true, false, false, false, "desktop")]
    [InlineData(false, true, false, true, "phone-landscape")]
    [InlineData(false, true, false, false, "phone-portrait")]
    [InlineData(false, false, true, true, "tablet-landscape")]
    [InlineData(false, false, true, false, "tablet-portrait")]
    public async Task Each_kind_of_device_gets_its_own_layout(bool isDesktop, bool isPhone, bool isTablet, bool isLandscape, string expected)
    {
        var screen = Open("shop", "shop-id");
        // Opening alone already applies the desktop patch, so each case starts from a patched
        // screen and not from the original.
        Assert.Equal("desktop", screen.GetComponentById<Probe>("a")!.Text);

        await Managers.PatchesManager.ApplyPatch(screen, isDesktop, isPhone, isTablet, isLandscape);

        // The element is looked up again after the patch. Its text comes from the device patch,
        // its height of 30 from the style patch, and its width of 10 from the layout.
        var element = screen.GetComponentById<Probe>("a")!;
        Assert.Equal((expected, 10f, 30f), (element.Text, element.RectTransform.Width, element.RectTransform.Height));
        // The stored data must still say "original". Patches may not write into it, or a later
        // patch would start from an already changed layout.
        Assert.Equal("original", ((Dictionary<string, object?>)((List<object?>)screen.OriginalData!["children"]!)[0]!)["text"]);
    }

    /// <summary>
    /// A patch either lists "children" or has version 2 with "patchEntries", and the first three
    /// cases mix the two. Null means that the desktop patch does not exist, so only the style
    /// counts. In the last case neither can be used, which leaves the text "original" and the
    /// height 10.
    /// </summary>
    [Theory]
    [InlineData("""{ "children": [{ "instance-id": "a", "text": "new" }] }""", """{ "version": 2, "patchEntries": { "a": { "height": 30 } } }""", "new", 30f)]
    [InlineData("""{ "version": 2, "patchEntries": { "a": { "text": "new" } } }""", """{ "children": [{ "instance-id": "a", "height": 30 }] }""", "new", 30f)]
    [InlineData("""{ "children": [{ "instance-id": "a", "text": "new" }] }""", """{ "children": [{ "instance-id": "a", "height": 30 }] }""", "new", 30f)]
    [InlineData(null, """{ "version": 2, "patchEntries": { "a": { "height": 30 } } }""", "original", 30f)]
    [InlineData("{{{", """{ "version": 2, "patchEntries": 8 }""", "original", 10f)]
    public void Patches_of_both_kinds_go_together_and_a_damaged_one_is_left_out(string? layout, string style, string text, float height)
    {
        // The constructor has written this asset, so it has to go before the case without a layout
        // means anything.
        Assets.Assets.Remove("desktop");
        if (layout is not null)
            Write("desktop", layout);
        Write("style", style);

        var screen = Open("shop", "shop-id");

        Assert.True(screen.IsLoaded());
        var element = screen.GetComponentById<Probe>("a")!;
        Assert.Equal((text, 10f, height), (element.Text, element.RectTransform.Width, element.RectTransform.Height));
    }

    [Fact]
    public void Of_two_patches_under_way_only_the_newer_one_is_applied()
    {
        var screen = Open("shop", "shop-id");
        Probe.Log.Clear();
        Assets.IsSlow = true;
        // Neither call is awaited, so the second starts while the first still waits for its
        // assets. A single entry in the log shows that the landscape patch was dropped and not
        // applied first and then replaced.
        _ = Managers.PatchesManager.ApplyPatch(screen, isDesktop: false, isPhone: true, isTablet: false, isLandscape: true);
        _ = Managers.PatchesManager.ApplyPatch(screen, isDesktop: false, isPhone: true, isTablet: false, isLandscape: false);
        for (var i = 0; i < 3; i++)
        {
            Assets.Deliver();
            Script.RunFrames();
        }

        Assert.Equal(["set  phone-portrait"], Probe.Log);
    }

    [Fact]
    public void A_screen_is_loaded_only_when_its_patch_is_in_place_and_a_turned_device_gets_it_again()
    {
        Assets.IsSlow = true;
        var screen = Open("shop", "shop-id");
        var text = "";
        // The text is read inside the handler, because a patch applied just after Loaded would
        // look the same by the end of the loop.
        screen.Loaded += loaded => text = loaded.GetComponentById<Probe>("a")!.Text;
        for (var i = 0; i < 6; i++)
        {
            Assets.Deliver();
            Script.RunFrames();
        }

        Assert.Equal("desktop", text);
        screen.GetComponentById<Probe>("a")!.Text = "changed by code";
        Managers.DeviceStateManager.ForceOrientation(ScreenOrientation.Portrait);
        // Closed right after the turn, before anything more is delivered. What arrives then must
        // neither overwrite the text set by code nor report an error.
        screen.Close();
        for (var i = 0; i < 3; i++)
            Assets.Deliver();
        Assert.Equal("changed by code", screen.GetComponentById<Probe>("a")!.Text);
        Assert.Empty(Reported.Errors);
    }

    [Fact]
    public void Entries_change_what_is_there_and_replace_no_ids()
    {
        Write("shop", """{ "instance-id": "root", "children": [{ "type": "probe", "instance-id": "a" }, { "type": "probe", "instance-id": "b" }] }""");
        // The entry is addressed to "root", the instance id of the screen itself. Its child "b" is
        // matched by instance id and changed. "new" matches nothing and must not be added, so the
        // count of children stays 2.
        Write("desktop", """
            { "version": 2, "patchEntries": { "root": {
                "id": "other-id", "width": 77, "children": [{ "instance-id": "b", "text": "changed" }, { "type": "probe", "instance-id": "new" }] } } }
            """);

        var screen = Open("shop", "shop-id");

        Assert.Equal(("changed", 77f), (screen.GetComponentById<Probe>("b")!.Text, screen.RectTransform.Width));
        Assert.Null(screen.GetComponentById("new"));
        Assert.Equal(2, screen.Transform.ChildCount);
    }

    [Fact]
    public void The_last_override_with_a_style_counts_and_one_of_nobody_stands_alone()
    {
        // These patches join "p" from the constructor. "x" overrides "p" and "y" overrides "x",
        // which makes a chain that ends at "shop-id".
        Managers.PatchesManager.ReadConfigs(new TextAsset("""
            { "patches": [
                { "id": "x", "overrides-id": "p", "loadable-id": "other" },
                { "id": "y", "overrides-id": "x", "loadable-id": "third", "style-patches": { "landscape": "newest" } },
                { "id": "z", "overrides-id": "missing", "loadable-id": "alone" }] }
            """, "more"));
        Managers.PatchesManager.RefreshData();

        // "desktop" still comes from "p", as no override names another, and "newest" from "y", the
        // last in the chain with a style. The loadable id "other" of "x" leads to nothing, while
        // "z" overrides an id that does not exist and so counts as a patch of its own.
        Assert.Equal(["desktop", "newest"], Managers.PatchesManager.GetPlatformPatches("shop-id")!);
        Assert.Null(Managers.PatchesManager.Get("other"));
        Assert.Equal("z", Managers.PatchesManager.Get("alone")!.Id);
    }
}
