using Engine.UI;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Opens the popup with the actions for a clip and carries them out. Only one popup is open at a time.</summary>
public sealed class EditClipPopupHandler : Component
{
    private TimelineController timelineController = null!;
    private EditClipPopupController? currentEditClipPopup;
    private WayOut? wayOut;
    private ClipItemRenderer currentClipRenderer = null!;

    /// <summary>The clip that the player was asked to delete. He may click another one before he answers.</summary>
    private ClipItemRenderer lastCurrentClipRenderer = null!;

    public Template EditClipPopupTemplate { get; set; } = null!;

    /// <summary>Opens the popup of a clip; a second click on the same clip closes it.</summary>
    public void OnClickedItemRenderer(ClipItemRenderer renderer)
    {
        var shown = currentEditClipPopup.OrNull()?.Clip;
        ClosePopup();
        if (shown is null || shown != renderer.Clip)
            OpenPopup(renderer);
    }

    protected override void OnCreated() => timelineController = this.Get<TimelineController>()!;

    protected override void OnRemoved() => wayOut?.Dispose();

    private void OpenPopup(ClipItemRenderer renderer)
    {
        currentClipRenderer = renderer;
        var popup = EditClipPopupTemplate.Instantiate(Transform).Get<EditClipPopupController>()!;
        popup.OnClickedOutside += ClosePopup;
        popup.OnClickedDeleteButton += DeleteClip;
        popup.OnClickedDurationButton += EditDuration;
        popup.OnClickedCloneButton += CloneClip;
        popup.OnClickedClearButton += ClearClip;
        popup.Show(renderer);
        currentEditClipPopup = popup;
        wayOut = App.Events.AddWayOut(ClosePopup);
    }

    private void ClosePopup()
    {
        wayOut?.Dispose();
        if (currentEditClipPopup.OrNull() is not { } popup)
            return;

        popup.OnClickedOutside -= ClosePopup;
        popup.OnClickedDeleteButton -= DeleteClip;
        popup.OnClickedDurationButton -= EditDuration;
        popup.OnClickedCloneButton -= CloneClip;
        popup.OnClickedClearButton -= ClearClip;
        popup.Close();
        currentEditClipPopup = null;
    }

    private void DeleteClip()
    {
        lastCurrentClipRenderer = currentClipRenderer;
        Confirm("VYX2_MOVIE_DELETECLIP", () =>
        {
            if (lastCurrentClipRenderer.Clip is not { } clip)
                return;

            timelineController.OnDeleteClipButtonClicked(clip);
            lastCurrentClipRenderer.ScaleDownAndDisappear();
        });
    }

    private void EditDuration()
    {
        timelineController.OnEditClipDurationButtonClicked(currentClipRenderer.Clip!);
        ClosePopup();
    }

    private void CloneClip()
    {
        timelineController.OnCloneSelectedClipButtonClicked();
        ClosePopup();
    }

    private void ClearClip() => Confirm("VYX2_MOVIES_CLEARCLIP", timelineController.OnClearClipRequested);

    private void Confirm(string questionKey, Action onAccepted) => OpenConfirmation(questionKey, onAccepted).Detach("A clip could not be asked about");

    private async Task OpenConfirmation(string questionKey, Action onAccepted)
    {
        var asking = currentEditClipPopup;
        await GenericPopupBuilder.Create()
            .WithBody(questionKey)
            .WithAcceptButton("YES", _ => onAccepted())
            .WithDeclineButton("NO")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, Lifetime);

        // On a slow computer a quick player has answered by now, and opened the popup of another clip.
        if (currentEditClipPopup == asking)
            ClosePopup();
    }
}
