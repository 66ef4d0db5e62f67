namespace Vyx2.Avatars;

/// <summary>A click on the avatar opens the list of all that it wears, and the next one closes it.</summary>
public sealed class WardrobeWhatAreYouWearingController : WardrobePopupController
{
    private WhatAreYouWearingSelectorController? whatAreYouWearingController;

    /// <summary>The preview stands outside the template, and may wake after it.</summary>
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

    /// <summary>After a reset the list would name what is no longer worn.</summary>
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
