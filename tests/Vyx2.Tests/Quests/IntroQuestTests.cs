using Vyx2.Quests;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Tests.Quests;

public sealed class IntroQuestTests : FlowFixture
{
    [Fact]
    public void A_click_in_a_list_takes_players_further_and_nobody_else()
    {
        var steps = Record<IntroQuestStepEvent, int>(e => (int)e.Id);
        var handler = new ItemListRendererClickedEventHandler();

        handler.Execute(new ItemListRendererClickedEvent(null));
        Assert.Equal([212, 109], steps);

        DataModels.Get<UserSession>().Token = null;
        handler.Execute(new ItemListRendererClickedEvent(null));
        Assert.Equal(2, steps.Count);
    }
}
