using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Replaces the room of a home by that of another style.</summary>
public sealed partial class MyHomeEditor
{
    private const int None = -1;

    private int selectedLayoutIndex = None;

    /// <summary>Whether the room of another style is loading. The home is empty until then and must not be saved by the player.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>Lets the player choose a style, and warns him that all furniture will go back to his inventory.</summary>
    public void LayoutChangeAttempt() => AskForLayout(Lifetime).Detach("Another layout for the home could not be chosen");

    public void ResetLayout(IOpenable popup) => MoveInto(Lifetime).Detach("MyHomeEditor.ResetLayout");

    private async Task AskForLayout(CancellationToken token)
    {
        var style = await new HomeSelectionController().Display(token, isReset: true, closeOnSelection: true);
        if (style == None)
            return;

        selectedLayoutIndex = style;
        var question = GenericPopupBuilder.Create();
        if (HomeSelectionController.CanMoveInto(Home.Template))
            question.WithBody("VYX2_HOME_SELECT_STYLE_WARNING");
        else
            question.WithHeader("ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TITLE").WithBody("VYX2_HOME_LEAVE_VIP_WARNING");
        await question.WithAcceptButton("VYX2_YES", ResetLayout)
            .WithDeclineButton("NO")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, token);
    }

    /// <summary>
    /// Loads the new room and saves it once it has loaded. If anything fails, the home is restored. Until then the unsaved furnishing stays
    /// on this machine, so the half-furnished new room must not take its place.
    /// </summary>
    private async Task MoveInto(CancellationToken token)
    {
        var template = ConfigProvider.Instance.MyHomeConfig.MyHomeTemplates[selectedLayoutIndex];
        selectedLayoutIndex = None;
        IsMoving = true;
        EventBus.Instance.Publish(new MyHomeLayoutChanged());
        IView? spinner = null;
        try
        {
            // What he placed while the new room loads would go into the document of the old one.
            spinner = await Managers.ViewManager.OpenSpinner(nameof(UIConfig.FixedLayers.Front), token);
            AutoSave();
            DisableAutoSave();
            manipulator.RemoveAllElements();
            if (Home.MusicElement.OrNull() is { } song)
            {
                ForgetMusic();
                Viewer.RemoveElement(song);
            }

            await Home.LoadTemplate(template, token);
            manipulator.ResetGrid();
            await Save(SavedTitle, PrivacyStatusStrings.Public, token);
            EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.EnableControlsRequested));
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, $"MyHomeEditor.ResetLayout:: template '{template}'");
            await MoveBack(token);
        }
        finally
        {
            IsMoving = false;
            if (Enabled)
                EnableAutoSave();
            spinner.OrNull()?.Close();
        }
    }

    private async Task MoveBack(CancellationToken token)
    {
        try
        {
            if (UGCManager.FindKept(UGCTypeStrings.MyHome) is { } unsaved)
                await Resume(unsaved, token);
            else
                await RestoreToLatestSavedVersion(token);
            manipulator.ResetGrid();
            manipulator.Refresh();
            CurrentMyHomeEditor.EditorUi?.SetBackEnabled(true);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A home could not be restored");
            await new RoomJoiner().Return();
        }

        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "VYX2_HOME_STYLE_FAILED", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
    }
}
