namespace Vyx2.Avatars;

/// <summary>Opens the list of items that the avatar wears when the player clicks the avatar, and closes it at the next click.</summary>
public sealed class WardrobeWhatAreYouWearingController : WardrobePopupController
{
    private WhatAreYouWearingSelectorController? whatAreYouWearingController;

    /// <summary>Uses OnStart, because the avatar's preview is not part of the template and may be created later.</summary>
    protected override void OnStart()
    {
        whatAreYouWearingController = new(SkeletalAvatarPreview.Instance!, _ => AnnounceClosed(WardrobePopupType.WhatAreYouWearing));
        this.Listen<SkeletalAvatarPreviewEvent>(HandleAvatarPreviewEvent);
    }

    protected override void OnDestroyed()
    {
        whatAreYouWearingController?.Destroy();
        base.OnDestroyed();
    }

    /// <summary>Closes the list when another tab is selected, or when a reset has changed what the avatar wears.</summary>
    protected override void HandleUIEvent(WardrobeUIEvent e)
    {
        if (IsTabClick(e) || e.Type == WardrobeUIEvent.EventType.ClickedResetButton)
            whatAreYouWearingController?.Close();
    }

    protected override void HandleWardrobePopupEvent(WardrobePopupEvent e)
    {
        if (IsList(e.Type))
            whatAreYouWearingController?.Close();
    }

    private void HandleAvatarPreviewEvent(SkeletalAvatarPreviewEvent e)
    {
        if (e.Type != SkeletalAvatarPreviewEventType.Clicked || IsBuyOrRemoveOpen)
            return;

        if (whatAreYouWearingController!.IsEnabled)
        {
            whatAreYouWearingController.Close();
            return;
        }

        AnnounceOpened(WardrobePopupType.WhatAreYouWearing);
        whatAreYouWearingController.Show();
    }
}
