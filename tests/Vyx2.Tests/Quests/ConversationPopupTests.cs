/*
 * Checks that a conversation popup closes cleanly when its scene is replaced while its content
 * still loads.
 */
using Engine;
using Vyx2.Quests;
using Zephra.Tests.UI;

namespace Vyx2.Tests;

public sealed class ConversationPopupTests : ScreenFixture
{
    [Fact]
    public void Words_that_still_load_when_the_player_goes_do_not_follow_him_into_the_next_room()
    {
        // Slow assets keep the loading unfinished until the next scene has taken over.
        Assets.IsSlow = true;
        var isClosed = false;
        ConversationPopup.ShowConversation("tour_offer").OnClosed += () => isClosed = true;
        App.Scenes.Load("next room", new TemplateScene(new SceneObject("room")), becomesActive: true);
        Script.RunFrames(5);

        Assert.True(isClosed);
        Assert.Empty(Reported.Exceptions);
    }
}
