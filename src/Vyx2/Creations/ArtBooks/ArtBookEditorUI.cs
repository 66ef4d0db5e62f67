/*
 * Routes the presses that the page's screen reports into one guarded path that saves the creation
 * or leaves the editor. OnAwake opens the screen and subscribes to it, and OnDestroyed takes those
 * subscriptions back. Publish, SaveToLeave and Back go through Run, which lets one attempt proceed
 * at a time, drops the selection first and turns a cancellation or a service failure into a log
 * line or a popup. The sequences that do the work are built anew for each attempt, around the
 * viewer.
 */
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Connects the buttons around the page with saving, leaving and muting.</summary>
public class ArtBookEditorUI : ZephraBehaviour
{
    private static readonly StaticState<ArtBookEditorUI?> Live = new(() => null);

    private bool isLeaving;

    public event Action? OnPublishRequested;

    public event Action? OnCloseRequested;

    public event Action? OnMuteButtonClicked;

    public static ArtBookEditorUI? Instance => Live.Value.OrNull();

    public ArtbookEditorUILoadable Ui { get; private set; } = null!;

    protected ArtBookEditor Editor { get; private set; } = null!;

    protected ArtBookViewer Viewer { get; private set; } = null!;

    protected override void OnAwake()
    {
        base.OnAwake();
        Live.Value = this;
        (Editor, Viewer) = (this.Get<ArtBookEditor>()!, this.Get<ArtBookViewer>()!);
        Ui = OpenEditorUILoadable();
        Ui.OnPublishPressed += Publish;
        Ui.OnBackPressed += Back;
        Ui.OnMuteButtonPressed += MuteButtonPressed;
        Viewer.CanSaveUpdated += Ui.SetSaveButtonEnabled;
    }

    protected override void OnDestroyed()
    {
        // Cleared only if it still points here, so that an editor that awoke in the meantime stays
        // reachable through Instance.
        if (Live.Value == this)
            Live.Value = null;
        Ui.OnPublishPressed -= Publish;
        Ui.OnBackPressed -= Back;
        Ui.OnMuteButtonPressed -= MuteButtonPressed;
        Viewer.CanSaveUpdated -= Ui.SetSaveButtonEnabled;
        base.OnDestroyed();
    }

    protected virtual ArtbookEditorUILoadable OpenEditorUILoadable() =>
        Managers.UIManager.Open<ArtbookEditorUILoadable>(nameof(UIConfig.FixedLayers.Back));

    protected virtual BasePublishUgcSequence CreatePublishSequence() => new PublishArtbookSequence(Viewer);

    /// <summary>Saves the creation and then leaves the editor.</summary>
    public virtual void Publish() => Run(() => PublishCreation()).Detach("ArtBookEditorUI::Publish");

    /// <summary>Saves the creation of a player who then goes elsewhere. Returns false if it was not saved.</summary>
    public async Task<bool> SaveToLeave()
    {
        // Stays false if Run ignores the call because another attempt is under way, and also if
        // saving is cancelled or refused, since Run catches those exceptions. The result therefore
        // does not tell why nothing was saved.
        var isSaved = false;
        await Run(async () => isSaved = await PublishCreation(leadsBack: false));
        return isSaved;
    }

    protected virtual void Back()
    {
        // Reports the press, not a departure: the player may still decide to stay or to save
        // first.
        OnCloseRequested?.Invoke();
        Run(LeaveOrPublish).Detach("ArtBookEditorUI::Back");
    }

    /// <summary>Saves or leaves. Further presses are ignored until that has finished.</summary>
    private async Task Run(Func<Task> wayOut)
    {
        if (isLeaving)
            return;

        isLeaving = true;
        try
        {
            Editor.Deselect();
            await wayOut();
        }
        catch (OperationCanceledException)
        {
            Log.Info("The player stays in the editor.");
        }
        catch (ServiceException e)
        {
            Log.Warning($"A creation was not saved: {e.Message}");
            // Refused words are filtered without being awaited, so the popup opens at once.
            if (e is WordsRefusedException)
                Editor.FilterAllTexts().Detach("The words that may not be shown were not replaced");
            NotSavedPopup.Open(e);
        }
        finally
        {
            // Reset on each way out, also when another kind of exception passes through; otherwise
            // later presses would stay ignored.
            isLeaving = false;
        }
    }

    private async Task<bool> PublishCreation(bool leadsBack = true)
    {
        OnPublishRequested?.Invoke();
        using var publishing = CreatePublishSequence();
        publishing.LeadsBack = leadsBack;
        await publishing.Run(CancellationToken.None);
        // Evaluated before the using declaration disposes the sequence.
        return publishing.HasSaved;
    }

    private async Task LeaveOrPublish()
    {
        // False means that the player wants to save first. A decision to stay comes as an
        // OperationCanceledException instead, which skips the saving and ends in Run.
        if (!await new CancelArtbookEditingSequence(Viewer).Run(CancellationToken.None))
            await PublishCreation();
    }

    private void MuteButtonPressed() => OnMuteButtonClicked?.Invoke();
}
