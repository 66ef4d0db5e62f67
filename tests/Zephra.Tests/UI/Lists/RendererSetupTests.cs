/*
 * Checks that a pooling setup handler shows the template asked for last, even if an earlier one
 * arrives after it, and that a template which cannot be loaded leaves the view empty.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class RendererSetupTests : ScreenFixture
{
    [Fact]
    public void Of_templates_that_are_asked_for_in_a_row_the_last_one_shows_whichever_comes_last()
    {
        foreach (var name in (string[])["slow", "quick"])
            Assets.Assets[name] = Template.Parse($$"""{ "name": "{{name}}", "rect": "stretch", "components": ["BrowserCategoryItemRenderer"] }""", name);
        var view = Template.Parse(
            """{ "name": "tiles", "id": "tiles", "rect": "stretch", "components": [{ "type": "ItemRendererView", "fields": { "container": "#tiles" } }] }""", "tiles")
            .Instantiate(Managers.UIManager.GetLayer("Front")).Get<ItemRendererView>()!;
        view.ModelsSource = new[] { "a", "b" };
        using var setup = new RendererPoolingSetupHandler(view);

        Assets.IsSlow = true;
        // "slow" is asked for first but held back until Deliver, while "quick" is there at once.
        // The late arrival must neither replace the two tiles nor stay in use.
        setup.SetupRenderers("slow", CancellationToken.None);
        Assets.IsSlow = false;
        setup.SetupRenderers("quick", CancellationToken.None);
        Assets.Deliver();
        Script.RunFrames();
        Assert.Equal(["quick", "quick"], view.Transform.Children.Select(tile => tile.Name));
        Assert.Equal(["quick"], Assets.InUse);

        // After a template that does not exist, the old tiles are gone and a new model makes no
        // tile either. The failure is reported once, not again for the changed models.
        setup.SetupRenderers("missing", CancellationToken.None);
        view.ModelsSource = new[] { "c" };
        Script.RunFrames();
        Assert.Empty(view.Transform.Children);
        Assert.Single(Reported.Exceptions);
    }
}
