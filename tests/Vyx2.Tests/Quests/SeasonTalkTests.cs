/*
 * Checks that the typewriter effect reveals text by elapsed time, keeps markup intact and finishes
 * at a click.
 */
using Engine.Text;
using Vyx2.Quests.Seasons;

namespace Vyx2.Tests.Quests;

public sealed class SeasonTalkTests : FlowFixture
{
    private const double LongFrame = 0.1;

    [Fact]
    public void A_line_appears_by_the_clock_and_at_a_click_all_at_once()
    {
        var text = new SceneObject("Line", rect: true).AddComponent<TextGraphic>();
        ConversationViewHelper.TypeWriterEffect(text, "I <b>knit</b> all night", 0.02f, 0f, default).Detach("Nothing was typed");
        Assert.Equal("<alpha=#00>I <b>knit</b> all night", text.Text);

        // At 0.02 seconds a letter, 0.1 seconds reveal five: "I", the space and "kni". Tags are
        // not counted, and the alpha tag hides the rest.
        App.Loop.Step(LongFrame);
        Assert.Equal("I <b>kni<alpha=#00>t</b> all night", text.Text);

        App.Input.FeedButton(0, down: true);
        App.Loop.Step(LongFrame);
        Assert.Equal("I <b>knit</b> all night", text.Text);
    }
}
