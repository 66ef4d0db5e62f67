using Vyx2.Creations;
using Vyx2.Quests;

namespace Vyx2.Avatars;

/// <summary>A click puts its thing into the look.</summary>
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
