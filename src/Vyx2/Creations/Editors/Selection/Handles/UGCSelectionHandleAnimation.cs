/*
 * Opens the animation shop for the selected avatar and reports the click to the intro quest; the
 * button appears only while an avatar is selected whose animations can be changed.
 */
using Vyx2.Quests;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Opens the moods, emotes and hand-held items for an avatar on the page.</summary>
public sealed class UGCSelectionHandleAnimation : UGCSelectionHandle
{
    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.AnimationButton];

    public override void OnClicked()
    {
        ArtbookShopController.Instance?.ShopSwitcher?.SwitchToAnimationShop(ArtBookEditor.Instance?.GetSelectedElement() as AvatarElement);
        // Detached, so the click does not wait for the quest.
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_4_SelectAnimationButton).Detach("The intro quest did not hear of the animations");
    }

    public override bool ShouldBeActive(UGCSelection selection) => selection.GetSelectedElement() is AvatarElement avatar && !IsAtEndOfClip(avatar);
}
