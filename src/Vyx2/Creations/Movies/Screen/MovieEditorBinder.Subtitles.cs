/*
 * Wires the subtitle editing controls to the movie editor and the viewer, and passes changes of
 * names, texts and colors back to the subtitle display. The connections are made in two places:
 * OnUGCHandleCreated for the button and OnSubtitleControllerCreated for the controller with its
 * editor. UnbindSubtitles undoes both, so a subscription added in either method needs its
 * counterpart there, with the same object and handler.
 */
namespace Vyx2.Creations;

public sealed partial class MovieEditorBinder
{
    private UGCSelectionHandleEditSubtitlesButton? editSubtitlesButton;
    private SubtitleEditorController? subtitleEditorController;
    private SubtitleController? subtitleController;

    private void UnbindSubtitles()
    {
        // The button is released before the check below, because it may exist without a subtitle
        // controller.
        editSubtitlesButton?.OnSubtitleButtonClicked -= OnSubtitleButtonClicked;
        editSubtitlesButton?.OnCreateNewClipRequest -= MovieEditor.CreateNewClip;
        editSubtitlesButton?.OnRequestSelectSubtitle -= EditSubtitlesButton_OnRequestSelectSubtitle;
        if (subtitleEditorController is null || subtitleController is null)
            return;

        subtitleEditorController.OnWritingBegan -= MovieViewer.StopIfPlaying;
        subtitleEditorController.OnWritten -= MovieEditor.KeepSubtitleText;
        subtitleEditorController.OnSubtitleChanged -= MovieEditor.SetNewSubtitleText;
        subtitleEditorController.OnPasswordTakenBack -= MovieEditor.EmptySubtitlesWithPassword;
        subtitleEditorController.OnSubtitleDeleted -= SubtitleEditorController_OnSubtitleDeleted;
        subtitleEditorController.OnEditActorRequested -= MovieEditor.OpenEditRolePopup;
        subtitleEditorController.OnSubtitleSelected -= MovieEditor.Deselect;
        // From here on the viewer and the movie editor raise the events. They would keep calling
        // the subtitle controls if these handlers stayed.
        MovieViewer.OnSubtitleActorsNameChangedToDefault -= subtitleController.SetAvatarName;
        MovieEditor.OnSubtitleWasSifted -= subtitleController.SetSubtitleText;
        MovieEditor.OnSubtitleActorsNameChanged -= subtitleController.SetAvatarName;
        MovieEditor.OnSubtitleActorsColorChanged -= subtitleController.SetSubtitleColor;
        MovieEditor.EditRolePopupClosed -= subtitleEditorController.EditRolePopupClosed;
    }

    private void OnSubtitleControllerCreated(SubtitleController controller)
    {
        // Both objects are kept, because UnbindSubtitles must name the same instances to remove
        // their handlers.
        subtitleController = controller;
        subtitleEditorController = controller.Get<SubtitleEditorController>()!;
        subtitleEditorController.OnWritingBegan += MovieViewer.StopIfPlaying;
        subtitleEditorController.OnWritten += MovieEditor.KeepSubtitleText;
        subtitleEditorController.OnSubtitleChanged += MovieEditor.SetNewSubtitleText;
        subtitleEditorController.OnPasswordTakenBack += MovieEditor.EmptySubtitlesWithPassword;
        subtitleEditorController.OnSubtitleDeleted += SubtitleEditorController_OnSubtitleDeleted;
        subtitleEditorController.OnEditActorRequested += MovieEditor.OpenEditRolePopup;
        subtitleEditorController.OnSubtitleSelected += MovieEditor.Deselect;
        MovieViewer.OnSubtitleActorsNameChangedToDefault += controller.SetAvatarName;
        MovieEditor.OnSubtitleWasSifted += controller.SetSubtitleText;
        MovieEditor.OnSubtitleActorsNameChanged += controller.SetAvatarName;
        MovieEditor.OnSubtitleActorsColorChanged += controller.SetSubtitleColor;
        MovieEditor.EditRolePopupClosed += subtitleEditorController.EditRolePopupClosed;
    }

    private void OnUGCHandleCreated(UGCSelectionHandle handle)
    {
        // Handles of other kinds are ignored.
        if (handle is not UGCSelectionHandleEditSubtitlesButton button)
            return;

        editSubtitlesButton = button;
        // The button is told the current clip at once, since MovieEditor_OnSelectedClipChanged
        // only brings it later changes.
        button.SelectedClipChanged(MovieEditor.SelectedClip);
        button.OnSubtitleButtonClicked += OnSubtitleButtonClicked;
        button.OnCreateNewClipRequest += MovieEditor.CreateNewClip;
        button.OnRequestSelectSubtitle += EditSubtitlesButton_OnRequestSelectSubtitle;
    }

    private void MovieEditor_OnSelectedClipChanged(SelectedClipChangedPayload payload) => editSubtitlesButton?.SelectedClipChanged(payload.NewClip);

    private void OnSubtitleButtonClicked(AvatarElementModel model) => MovieEditor.ShowEmptySubtitle(model.Id);

    /// <summary>
    /// Does nothing until a subtitle controller has been created.
    /// </summary>
    private void EditSubtitlesButton_OnRequestSelectSubtitle() => subtitleEditorController?.SelectInput();

    private void SubtitleEditorController_OnSubtitleDeleted()
    {
        MovieEditor.DeleteSubtitle();
        // The field is set by now, because this handler is attached only after
        // OnSubtitleControllerCreated has stored the controller.
        subtitleController!.Show(false);
    }
}
