/*
 * Checks that a click in an item list completes the active intro quest step for a player with a
 * session token, and for nobody else.
 */
using Vyx2.Quests;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Tests.Quests;

public sealed class IntroQuestTests : FlowFixture
{
    [Fact]
    public void A_click_in_a_list_takes_players_further_and_nobody_else()
    {
        var step = QuestManager.GetQuest(IntroQuestId.intro_quest_2022_dressup_1_LooksShopCategory);
        step.IsActive = true;
        var handler = new ItemListRendererClickedEventHandler();

        var token = DataModels.Get<UserSession>().Token;
        // Without a token the click must leave the step open. The same handler and event complete
        // it once the token is back, so the token alone decides.
        DataModels.Get<UserSession>().Token = null;
        handler.Execute(new ItemListRendererClickedEvent(null));
        Script.RunFrames(5);
        Assert.False(step.Completed);

        DataModels.Get<UserSession>().Token = token;
        handler.Execute(new ItemListRendererClickedEvent(null));
        Script.RunFrames(5);
        Assert.True(step.Completed);
    }
}
