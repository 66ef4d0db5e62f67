using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Analytics;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>
/// Edits the creation in its viewer. Unsaved work is kept on this machine until the player saves it, undoes it or gives it up, so that the next start
/// can offer it again.
/// </summary>
public abstract class UGCEditor : ZephraBehaviour, IUnsavedWork
{
    public const float AutosavePeriod = 5f;

    private const string BrowserClosing = "OnBrowserClose";
    private const string FeatureName = nameof(QuillfenFeatureName.studio);

    /// <summary>Seconds between two checks for changes. They also find changes that do not end with a click, such as a finished load.</summary>
    private const float CheckPeriod = 1f;

    /// <summary>After which somebody else may have opened the lid.</summary>
    private static readonly TimeSpan LongSleep = TimeSpan.FromMinutes(10);

    private static readonly StaticState<UGCEditor?> Working = new(() => null);

    private WayOut? selectionsWayOut;
    private int keptRevision;
    private byte[]? lastKept;
    private float sinceCheck;
    private float passedTime;

    /// <summary>What the player leaves of his unsaved work; null if he has not said so. It counts when the editor closes, because the way out may be closed.</summary>
    private Remains? remains;

    public string? Title => Viewer.Title;

    public string? Privacy => Viewer.Privacy;

    protected Camera Camera { get; private set; } = null!;

    /// <summary>The document; null until one has loaded.</summary>
    public UGCModel? Document => Viewer.GetModel<UGCModel>();

    protected UGCViewer Viewer { get; private set; } = null!;

    protected bool AutoSaveEnabled { get; private set; }

    /// <summary>Whether a text is selected. Backspace does not delete it, since the player probably means the last letter.</summary>
    protected virtual bool IsTextSelected => false;

    private bool HasUnkeptChanges => Viewer.IsDirty && Viewer.Revision != keptRevision;

    /// <summary>Asks what to do with unsaved work when the player is about to leave by other means than the editor's own buttons.</summary>
    /// <returns>False if the player stays.</returns>
    public async Task<bool> MayLeave()
    {
        if (!AutoSaveEnabled)
            return true;

        Viewer.CheckForChanges();
        if (!Viewer.IsDirty)
            return true;

        try
        {
            return await LeavesWork(Lifetime) || await SaveToLeave();
        }
        catch (OperationCanceledException)
        {
            Log.Info("The player stays in the editor.");
        }

        return false;
    }

    /// <summary>Asks a player who is leaving the editor what becomes of his unsaved work. What has just opened again can also wait for its maker.</summary>
    /// <returns>False if he wants to save it first.</returns>
    /// <exception cref="OperationCanceledException">The player stays in the editor.</exception>
    public async Task<bool> LeavesWork(CancellationToken token)
    {
        remains = null;
        if (Viewer.IsAsReopened)
        {
            if (!await UnsavedWorkQuestion.IsKept(token))
                remains = new Remains(null);
            return true;
        }

        if (!await UnsavedWorkQuestion.IsGivenUp(token))
            return false;

        // Of work that has opened again, only what was changed since then is discarded, perhaps by the next player.
        remains = new Remains(Viewer.DescribeAsReopened());
        return true;
    }

    /// <summary>Ends the work on what is unsaved, and keeps of it what the player has said.</summary>
    public void EndWork()
    {
        DisableAutoSave();
        if (remains is { } rest)
            UGCManager.Keep(Viewer.GetUgcType(), rest.Work);
        remains = null;
    }

    /// <summary>Keeps the unsaved work of a player who is being signed out, and nothing of what becomes of the editor without him.</summary>
    public static void KeepUnsavedWork()
    {
        if (Working.Value.OrNull() is not { } editor)
            return;

        editor.AutoSave();
        editor.DisableAutoSave();
        editor.remains = null;
    }

    /// <summary>Returns the open editor if it shows work of a kind that has opened again and is unchanged.</summary>
    internal static UGCEditor? FindReopened(string type)
    {
        if (FindWorking(type) is not { AutoSaveEnabled: true } editor)
            return null;

        editor.Viewer.CheckForChanges();
        return editor.Viewer is { IsDirty: true, IsAsReopened: true } ? editor : null;
    }

    private static UGCEditor? FindWorking(string type) => Working.Value.OrNull() is { } editor && editor.Viewer.GetUgcType() == type ? editor : null;

    /// <summary>Returns the unsaved work of a kind that will be there when the player has left the open editor; null if there is none.</summary>
    internal static byte[]? FindRemains(string type) => FindWorking(type) is { remains: { } rest } ? rest.Work : UGCManager.FindKept(type);

    /// <summary>Throws unsaved work of a kind away. If it is open, that happens when its editor closes.</summary>
    internal static void ThrowAway(string type)
    {
        if (FindWorking(type) is { } editor)
            editor.remains = new Remains(null);
        else
            UGCManager.DeleteKept(type);
    }

    public virtual void CreateNew()
    {
    }

    /// <summary>Takes the selected thing out of the creation, if there is one.</summary>
    public virtual void DeleteSelected()
    {
    }

    public IEnumerator<UGCElement> GetElementEnumerator() => Viewer.GetElementEnumerator();

    public IEnumerable<UGCElement> AllElements() => Viewer.AllElements();

    /// <summary>Keeps the unsaved work right after a purchase, so that a crash does not lose the item and the player never pays twice.</summary>
    public void KeepPurchase() => AutoSave();

    /// <summary>Makes Escape clear the selection before it leaves the editor.</summary>
    /// <param name="deselect">Clears the selection; null if nothing is selected.</param>
    protected void LetEscapeDeselect(Action? deselect)
    {
        selectionsWayOut?.Dispose();
        selectionsWayOut = deselect is null ? null : App.Events.AddWayOut(deselect);
    }

    /// <summary>Does the same as the editor's save button, for a player who goes elsewhere afterwards.</summary>
    /// <returns>False if he stays, also because the work was not saved.</returns>
    protected virtual Task<bool> SaveToLeave() => Task.FromResult(false);

    protected void EnableAutoSave() => AutoSaveEnabled = true;

    protected void DisableAutoSave() => AutoSaveEnabled = false;

    protected override void OnAwake()
    {
        base.OnAwake();
        Viewer = this.GetInChildren<UGCViewer>(includeInactive: true)!;
        Camera = App.Stage.GetMainCamera(SceneObject.Scene)!;
        Viewer.IsEdited = true;
        Viewer.DirtyUpdated += DirtyUpdated;
        Viewer.Saving += KeepWhatIsSent;
        Viewer.Saved += OnSaved;
        ExternalBridge.Instance.RegisterHandler(BrowserClosing, OnBrowserClose);
        App.Lifecycle.PauseChanged += OnPauseChanged;
        App.Lifecycle.FocusChanged += OnFocusChanged;
        App.Lifecycle.Closing += AutoSave;
        this.Listen<AwakenedEvent>(OnAwakened);
    }

    protected override void OnEnabled()
    {
        Working.Value = this;
        DispatchQuillfenFeatureUsageStarted();
    }

    protected override void OnDisabled()
    {
        if (Working.Value == this)
            Working.Value = null;
        if (!App.Lifecycle.IsQuitting)
            EndWork();
        QuillfenFeatureUsageHandler.FeatureUsageFinished(FeatureName);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!Managers.UIManager.IsInputFieldSelected && !App.Events.IsVeiled && (App.Input.WasKeyPressed(Key.Delete) || (App.Input.WasKeyPressed(Key.Backspace) && !IsTextSelected)))
            DeleteSelected();
        LookForChanges();
        if (!HasUnkeptChanges)
            return;

        passedTime += App.Clock.DeltaTime;
        if (passedTime > AutosavePeriod && AutoSaveEnabled)
            AutoSave();
    }

    /// <summary>Goes on listening for the end of a save, which may come after the editor has closed.</summary>
    protected override void OnDestroyed()
    {
        LetEscapeDeselect(null);
        Viewer.DirtyUpdated -= DirtyUpdated;
        Viewer.Saving -= KeepWhatIsSent;
        ExternalBridge.Instance.RemoveHandler(BrowserClosing, OnBrowserClose);
        App.Lifecycle.PauseChanged -= OnPauseChanged;
        App.Lifecycle.FocusChanged -= OnFocusChanged;
        App.Lifecycle.Closing -= AutoSave;
        base.OnDestroyed();
    }

    protected virtual void DispatchQuillfenFeatureUsageStarted() => QuillfenFeatureUsageHandler.FeatureUsageStarted(
        FeatureName, Viewer.GetUgcType(), "editor", QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: true);

    /// <summary>Checks for changes after the end of each action and then at intervals, but never while a button is pressed.</summary>
    private void LookForChanges()
    {
        if (App.Input.IsAnyButtonDown || App.Input.Touches.Count > 0)
        {
            sinceCheck = CheckPeriod;
            return;
        }

        sinceCheck += App.Clock.DeltaTime;
        if (sinceCheck < CheckPeriod)
            return;

        sinceCheck = 0f;
        var former = Viewer.Revision;
        Viewer.CheckForChanges();

        // Who goes on working has stayed, and takes back what he has said.
        if (Viewer.Revision != former)
            remains = null;
    }

    private void DirtyUpdated(bool dirty)
    {
        passedTime = 0f;
        if (!dirty && AutoSaveEnabled)
            DeleteKept();
    }

    /// <summary>Keeps unsaved work on this machine, unless that has been done since the last change.</summary>
    protected void AutoSave()
    {
        if (!AutoSaveEnabled)
            return;

        Viewer.CheckForChanges();
        if (HasUnkeptChanges)
            Keep();
    }

    /// <summary>Keeps the work once more when it is sent to the store, because the kept copy also notes that it was sent.</summary>
    private void KeepWhatIsSent()
    {
        if (AutoSaveEnabled)
            Keep();
    }

    private void Keep()
    {
        (keptRevision, passedTime) = (Viewer.Revision, 0f);
        lastKept = Viewer.SaveLocally(Viewer.GetUgcType());
    }

    /// <summary>Deletes the kept copy. If the editor has closed meanwhile, the player may have begun other work, whose copy must stay.</summary>
    private void OnSaved()
    {
        if (this.IsAlive() || UGCManager.FindKept(Viewer.GetUgcType()).AsSpan().SequenceEqual(lastKept))
            DeleteKept();
    }

    /// <summary>Deletes the kept copy. Later changes are kept again.</summary>
    private void DeleteKept()
    {
        (keptRevision, remains) = (-1, null);
        UGCManager.DeleteKept(Viewer.GetUgcType());
    }

    /// <summary>Protects unsaved work after a long sleep as after a start.</summary>
    private void OnAwakened(AwakenedEvent e)
    {
        if (e.Slept < LongSleep || !AutoSaveEnabled)
            return;

        AutoSave();
        if (!Viewer.IsDirty)
            return;

        Viewer.TreatAsReopened();
        DataModels.Get<UserSession>().HasTypedPassword = false;
        SomebodyElseButton.ExplainResumedWork(Lifetime).Detach("Nobody was told whose work this is");
    }

    private void OnBrowserClose(string message) => AutoSave();

    private void OnPauseChanged(bool paused)
    {
        if (paused)
            AutoSave();
    }

    private void OnFocusChanged(bool focus)
    {
        if (!focus)
            AutoSave();
    }

    /// <param name="Work">What stays kept on this machine; null for nothing.</param>
    private sealed record Remains(byte[]? Work);
}
