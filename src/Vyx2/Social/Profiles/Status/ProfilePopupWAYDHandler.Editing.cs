/*
 * Lets a player write, replace or remove his own status. BeginEditing checks whether he may write
 * and opens the field; ConfirmClicked checks again, warns of a password in the text and starts
 * Post, which removes, filters or saves. ToggleWAYDEditingInterface switches all controls between
 * reading and writing. Two tokens run through the code: one ends with the open profile and guards
 * the interface, the other ends with the session and guards the requests, so a request outlives a
 * closed profile.
 */
using Engine.UI;
using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Social;

public sealed partial class ProfilePopupWAYDHandler
{
    private const string SaveFailed = "A status could not be saved";

    /// <summary>What a player had written but not posted when the profile closed. His next status begins with it.</summary>
    private static readonly StaticState<(string? Author, string Text)> Begun = new(() => default);

    /// <summary>
    /// SetupEditing may run again for another profile. The handlers for submitting and for the
    /// standing are added once, or one submission would confirm several times.
    /// </summary>
    private bool isFieldPrepared;

    public Button WaydEditButton { get; set; } = null!;

    /// <summary>An invisible button above the text. A click on it starts the editing.</summary>
    public Button WaydInputFieldButton { get; set; } = null!;

    public Button WaydEditConfirmButton { get; set; } = null!;

    public Button WaydEditCancelButton { get; set; } = null!;

    public InputWithCounter SendMessageScript { get; set; } = null!;

    /// <summary>Whether the player is writing a new status, or it is being saved.</summary>
    public bool IsWriting { get; private set; }

    private void SetupEditing()
    {
        clicks.Add(WaydEditButton, StatusNewButtonClicked);
        clicks.Add(WaydInputFieldButton, StatusNewButtonClicked);
        clicks.Add(WaydEditConfirmButton, ConfirmClicked);
        clicks.Add(WaydEditCancelButton, StatusCancelButtonClicked);
        WaydEditButton.IsInteractable = WaydInputFieldButton.IsInteractable = false;
        if (popup.IsMyProfile() && !isFieldPrepared)
        {
            isFieldPrepared = true;
            SendMessageScript.InputTextLimit = WaydInputField.Limit;
            SendMessageScript.Setup();
            // Submitting the field takes the same way as the button. ConfirmClicked therefore
            // checks the button's state itself.
            WaydInputField.Submitted.Add(_ => ConfirmClicked());
            this.Listen<StandingEvent>(_ => ShowStanding());
        }

        ToggleWAYDEditingInterface(false);
    }

    private void ToggleWAYDEditingInterface(bool isEditing)
    {
        // Set before ShowStanding is called, which reads it.
        IsWriting = isEditing;
        WaydEditButton.SceneObject.SetActive(!isEditing && popup.IsMyProfile());
        WaydInputFieldButton.SceneObject.SetActive(!isEditing && popup.IsMyProfile());
        ShowStanding();
        WaydEditConfirmButton.SceneObject.SetActive(isEditing);
        WaydEditCancelButton.SceneObject.SetActive(isEditing);
        ShowSaving(false);
        PreCheckTextHandler.EnableInput(WaydInputField, isEditing);
        PreCheckTextHandler.GreyifyInput(WaydInputField, false);
        SendMessageScript.HideChatFeedCounter();
    }

    /// <summary>
    /// Says in the empty field what the player can do so that he may write a status. If that changes while he writes, the field closes over his words
    /// until he may go on.
    /// </summary>
    private void ShowStanding()
    {
        // Null means that nothing keeps the player from writing, or that the profile belongs to
        // somebody else. The usual text for an empty status is shown then.
        var line = popup.IsMyProfile() ? AccountGate.LineFor(Wish.Status) : null;
        EmptyStatusText.SetKeyAndFormat(line?.Key ?? (popup.IsMyProfile() ? "VYX2_STATUSUPDATE_EMPTY_OWN" : "VYX2_STATUSUPDATE_EMPTY_OTHER"), line?.Arguments);
        // While the player writes, the field is closed exactly when there is such a line. When he
        // does not write, a field that is still closed is opened, and an open one is not touched.
        if (IsWriting || WaydInputField.IsClosed)
            SendMessageScript.SetClosed(IsWriting && line is not null);
    }

    private void ShowSaving(bool isSaving) => WaydEditConfirmButton.IsInteractable = WaydEditCancelButton.IsInteractable = !isSaving;

    private void StatusNewButtonClicked() => BeginEditing(token).Detach("The player could not write a new status");

    private async Task BeginEditing(CancellationToken token)
    {
        isMissing = false;
        // A muted player cannot write, but if he has a status with text, he is offered its removal
        // instead of the editor.
        if (AccountGate.StandingFor(Wish.Status) == Standing.Muted && statusUgcInfo is { Id: { } status } && !string.IsNullOrWhiteSpace(textCache))
        {
            await OfferToRemove(status, token);
            return;
        }

        if (!await AccountGate.Pass(Wish.Status, token, QuillfenFeatureConstants.status_editor))
            return;

        PutEmptyStatusText();
        // The kept words return just to their author. They are cleared in either case, so they are
        // offered once.
        if (Begun.Value.Author == popup.GetProfileId())
            WaydInputField.SetSilently(Begun.Value.Text);
        Begun.Value = default;
        ToggleWAYDEditingInterface(true);
        WaydInputField.SetFocus();
        ShowLoveCounter(false);
        // An empty text hides the comments, which belong to the old status, while a new one is
        // written.
        Comments.UpdateCommentsUI("");
    }

    /// <summary>Who may not write can still take his words away.</summary>
    private async Task OfferToRemove(string status, CancellationToken shown)
    {
        if (!await ProfileMessages.Confirm("VYX2_STATUS_REMOVE_HEADLINE", "VYX2_STATUS_REMOVE", name: null, shown))
            return;

        try
        {
            await Remove(status, shown, DataModels.Get<UserSession>().CancellationToken);
        }
        catch (ServiceException)
        {
            ProfileMessages.ShowError();
        }
    }

    private async Task Remove(string status, CancellationToken shown, CancellationToken session)
    {
        // Uses the session's token, so the removal goes on if the profile closes meanwhile. What
        // follows changes the interface and is skipped then.
        await WAYDViewer.Remove(status, session);
        if (shown.IsCancellationRequested)
            return;

        (statusUgcInfo, textCache) = (null, "");
        // The cached status is emptied before this call, because it leaves the editing and loads
        // the status again.
        StatusCancelButtonClicked();
    }

    private void StatusCancelButtonClicked()
    {
        ToggleWAYDEditingInterface(false);
        LoadWAYD();
    }

    private void ConfirmClicked()
    {
        // A hidden button means that nobody is writing, and a disabled one that a text is being
        // saved. This keeps a second submission from posting twice.
        if (WaydEditConfirmButton is not { IsInteractable: true, SceneObject.ActiveSelf: true })
            return;

        // The player's standing may have changed since he began to write.
        if (!AccountGate.IsOpen(Wish.Status))
        {
            AccountGate.Offer(Wish.Status);
            return;
        }

        // Taken before the warning opens. If the player signs out while it is open, his answer
        // posts nothing.
        var session = DataModels.Get<UserSession>().CancellationToken;
        if (!CheckForPassword.Instance.HasPasswordIn(WaydInputField.Text))
        {
            BeginToPost();
            return;
        }

        CheckForPassword.Instance.OpenPasswordWarningPopup(WaydInputField.Text, (sendsAnyway, _) =>
        {
            if (sendsAnyway && !session.IsCancellationRequested)
                BeginToPost();
        });

        void BeginToPost()
        {
            var posting = Post(token, session);
            // The same task is also given to the lifecycle, so that quitting waits for the post.
            App.Lifecycle.FinishBeforeQuit(posting);
            posting.Detach(SaveFailed);
        }
    }

    /// <summary>Posts what the player has confirmed, also if he closes the profile meanwhile.</summary>
    /// <param name="shown">Is cancelled when the profile closes.</param>
    /// <param name="session">Is cancelled when the player signs out.</param>
    private async Task Post(CancellationToken shown, CancellationToken session)
    {
        // Read once, so that the comparison, the saving and the cache all use the same text.
        var newText = WaydInputField.Text;
        // No cached status counts as an empty one: confirming an empty field then ends the editing
        // without a request.
        if (newText == (textCache ?? ""))
        {
            if (!shown.IsCancellationRequested)
                StatusCancelButtonClicked();
            return;
        }

        if (!shown.IsCancellationRequested)
            ShowSaving(true);
        try
        {
            // Blank text in place of an existing status means its removal.
            if (string.IsNullOrWhiteSpace(newText) && statusUgcInfo is { Id: { } old })
            {
                await Remove(old, shown, session);
                return;
            }

            if (await PreCheckTextHandler.TestForFiltering(WaydInputField, session))
            {
                // If the filter has objected to a text, it has changed it. An unchanged text means that the check has failed.
                ReturnToEditing(withError: WaydInputField.Text == newText, shown);
                return;
            }

            QuillfenEntityActionHandler.CreateEvent(Entity, "create");
            var saved = await WaydViewer.SaveAsNew(newText, session);
            // The status is saved by now, but the closed profile's fields must not be changed.
            if (shown.IsCancellationRequested)
                return;

            (statusUgcInfo, textCache) = (FormattingUtility.UgcItemToPGCDownloadingInfoBase(saved), newText);
        }
        catch (Exception e) when (!session.IsCancellationRequested)
        {
            // Gives the field back, or keeps the words if the profile has closed. A service error
            // ends here, while other exceptions go on to Detach. After a sign-out this handler is
            // skipped altogether.
            ReturnToEditing(withError: true, shown);
            if (e is ServiceException)
                return;
            throw;
        }

        ToggleWAYDEditingInterface(false);
        // The new status starts without any love, so the number of the old one must go.
        SetLoveCount(0);
        ShowCachedText();
        UpdateComments();
    }

    private void KeepBegun() => Begun.Value = (popup.GetProfileId(), WaydInputField.Text);

    private void ReturnToEditing(bool withError, CancellationToken shown)
    {
        // With the profile closed there is no field to return to. The words are kept for the next
        // editing, and the error is shown even if the filter merely objected, as the player would
        // not learn of it otherwise.
        if (shown.IsCancellationRequested)
        {
            KeepBegun();
        }
        else
        {
            ShowSaving(false);
            PreCheckTextHandler.EnableInput(WaydInputField, true);
        }

        if (withError || shown.IsCancellationRequested)
            ProfileMessages.ShowError();
    }
}
