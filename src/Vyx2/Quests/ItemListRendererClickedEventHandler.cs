using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Completes those steps of the guided tour that ask the player to choose a category of looks or backgrounds from a list.</summary>
public sealed class ItemListRendererClickedEventHandler : IEventHandler<ItemListRendererClickedEvent>
{
    public void Execute(ItemListRendererClickedEvent e)
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn())
            return;

        Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksShopCategory);
        Complete(IntroQuestId.intro_quest_2022_explore_4c1_SelectBackgroundCategory);

        void Complete(IntroQuestId step) =>
            IntroQuest.TryComplete(session.CancellationToken, step).Detach($"The step {step} of the intro quest was not completed");
    }
}
