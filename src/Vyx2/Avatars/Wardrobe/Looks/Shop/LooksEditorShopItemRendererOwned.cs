using Vyx2.Creations;
using Vyx2.Quests;

namespace Vyx2.Avatars;

/// <summary>The cell of an item that the player owns, in the shop of the looks editor. A click adds the item to the look.</summary>
public sealed class LooksEditorShopItemRendererOwned : BasicLooksEditorShopItemRendererOwned
{
    private static readonly IntroQuestId[] IntroSteps =
        [IntroQuestId.intro_quest_2022_dressup_1_LooksShopContainer, IntroQuestId.intro_quest_2022_dressup_1_LooksShopBGContainer];

    protected override void Click()
    {
        base.Click();
        CurrentLooksEditor.Value?.OnShopItemClicked(GetItemRelation());
        foreach (var step in IntroSteps)
            IntroQuest.TryComplete(CancellationToken.None, step).Detach("A step of the intro was lost");
    }
}
