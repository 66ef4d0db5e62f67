using Vyx2.Quests;

namespace Vyx2.Shops;

public sealed class ArtbookAnimationRendererOwned : ArtbookShopOwnedItemRenderer
{
    protected override ArtbookUIEvent.EventType ClickEventType => ArtbookUIEvent.EventType.EditAvatarOwnedRendererClicked;

    /// <summary>Completes the step of the intro quest in which the player chooses an animation. Trying one without buying it also counts.</summary>
    internal static void CompleteStep() =>
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_create_5_AnimationShopContainer).Detach("A step of the intro was lost");

    public override void RenderModel()
    {
        base.RenderModel();
        if (GetItemRelation() is { IsSelected: true })
            ArtbookEditAvatarShopController.Instance?.OnRenderSelected();
    }

    protected override void DispatchClickEvent()
    {
        base.DispatchClickEvent();
        CompleteStep();
    }
}
