using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>New players are told to choose in the shop for looks and among the backgrounds, both of which are lists.</summary>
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
