/*
 * Runs the flow units that minimize and close screens against a marked object and checks that each
 * leads on to its exit, even when there is nothing left to act on.
 */
using Vyx2.Quests;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests.Quests;

public sealed class ScreenUnitTests : ScreenFixture
{
    [Fact]
    public void Flow_graphs_change_the_screen()
    {
        var marked = new SceneObject("marked");
        var small = marked.AddComponent<Small>();
        marked.AddComponent<TemplateGUID>().Id = "card";

        Enter(new MinimizeTemplateUi(), "card");
        Enter(new CloseTemplateUi(), "card");
        Script.RunFrames();
        // The card was closed above, so this finds nothing to minimize: it reports the one
        // expected error, and Times stays at 1. The empty id that follows adds no error.
        Enter(new MinimizeTemplateUi(), "card");
        Enter(new CloseUiLoadable(), "");

        Assert.Equal((1, false), (small.Times, marked.IsAlive()));
        Assert.Equal(["Could not minimize, because component doesn't have anything that extends IMinimize"], Reported.Errors);

        static void Enter(ActionUnit unit, string id)
        {
            unit.Port<ValueInput<string>>("UILoadableId").Default = id;
            Assert.Same(unit.Port<ControlOutput>("exit"), unit.Port<ControlInput>("enter").Enter(default).Result);
        }
    }
}

public sealed class Small : Component, IMinimize
{
    public int Times { get; private set; }

    public void Minimize() => Times++;
}
