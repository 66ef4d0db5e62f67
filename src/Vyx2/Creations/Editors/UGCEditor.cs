using Engine.Drawing;
using Engine.UI;
using Vyx2.Analytics;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>
/// Edits the creation that the viewer beside it holds. Unsaved work is kept on this machine until it is saved, undone or
/// given up by the player, so that the next start can offer it again.
/// </summary>
public abstract class UGCEditor : ZephraBehaviour
{
    public const float AutosavePeriod = 5f;

    private const string BrowserClosing = "OnBrowserClose";
    private const string FeatureName = nameof(QuillfenFeatureName.studio);

    /// <summary>Also what ends without a press, such as a load, is noticed after so many seconds.</summary>
    private const float CheckPeriod = 1f;

    private static readonly StaticState<UGCEditor?> Working = new(() => null);

    private WayOut? selectionsWayOut;
    private int keptRevision;
    private float sinceCheck;
    private float passedTime;

    public string? Title => Viewer.Title;

    public string? Privacy => Viewer.Privacy;

    protected Camera Camera { get; private set; } = null!;

    /// <summary>Null until something has been loaded.</summary>
    public UGCModel? Document => Viewer.GetModel<UGCModel>();

    protected UGCViewer Viewer { get; private set; } = null!;

    protected bool AutoSaveEnabled { get; private set; }

    private bool HasUnkeptChanges => Viewer.IsDirty && Viewer.Revision != keptRevision;

    /// <summary>Asks a player with unsaved work who is about to go elsewhere by another way than the buttons of his editor.</summary>
    /// <returns>False for a player who stays.</returns>
    public static async Task<bool> MayLeave()
    {
        if (Working.Value.OrNull() is not { AutoSaveEnabled: true } editor)
            return true;

        editor.Viewer.CheckForChanges();
        if (!editor.Viewer.IsDirty)
            return true;

        try
        {
            if (await UnsavedWorkQuestion.IsGivenUp(editor.Lifetime))
            {
                editor.GiveUpUnsavedWork();
                return true;
            }

            editor.BeginToSave();
        }
        catch (OperationCanceledException)
        {
            Log.Info("The player stays in the editor.");
        }

        return false;
    }

    public virtual void CreateNew()
    {
    }

    public IEnumerator<UGCElement> GetElementEnumerator() => Viewer.GetElementEnumerator();

    /// <summary>The player leaves without his unsaved work: it is not offered again.</summary>
    public void GiveUpUnsavedWork()
    {
        DisableAutoSave();
        DeleteKept();
    }

    /// <summary>Nobody pays twice: what was bought belongs to the unsaved work before anything else happens.</summary>
    public void KeepPurchase() => AutoSave();

    /// <summary>Escape takes a selection away before it leads out of the editor.</summary>
    /// <param name="deselect">Null while nothing is selected.</param>
    protected void LetEscapeDeselect(Action? deselect)
    {
        selectionsWayOut?.Dispose();
        selectionsWayOut = deselect is null ? null : App.Events.AddWayOut(deselect);
    }

    /// <summary>Does what the editor's own button does.</summary>
    protected virtual void BeginToSave()
    {
    }

    protected void EnableAutoSave() => AutoSaveEnabled = true;

    protected void DisableAutoSave() => AutoSaveEnabled = false;

    protected override void OnAwake()
    {
        base.OnAwake();
        Viewer = this.GetInChildren<UGCViewer>(includeInactive: true)!;
        Camera = App.Stage.MainCamera!;
        Viewer.IsEdited = true;
        Viewer.DirtyUpdated += DirtyUpdated;
        Viewer.Saving += KeepWhatIsSent;
        Viewer.Saved += DeleteKept;
        ExternalBridge.Instance.RegisterHandler(BrowserClosing, OnBrowserClose);
        App.Lifecycle.PauseChanged += OnPauseChanged;
        App.Lifecycle.FocusChanged += OnFocusChanged;
        App.Lifecycle.Closing += AutoSave;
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
        QuillfenFeatureUsageHandler.FeatureUsageFinished(FeatureName);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        LookForChanges();
        if (!HasUnkeptChanges)
            return;

        passedTime += App.Clock.DeltaTime;
        if (passedTime > AutosavePeriod && AutoSaveEnabled)
            AutoSave();
    }

    protected override void OnDestroyed()
    {
        LetEscapeDeselect(null);
        Viewer.DirtyUpdated -= DirtyUpdated;
        Viewer.Saving -= KeepWhatIsSent;
        Viewer.Saved -= DeleteKept;
        ExternalBridge.Instance.RemoveHandler(BrowserClosing, OnBrowserClose);
        App.Lifecycle.PauseChanged -= OnPauseChanged;
        App.Lifecycle.FocusChanged -= OnFocusChanged;
        App.Lifecycle.Closing -= AutoSave;
        base.OnDestroyed();
    }

    protected virtual void DispatchQuillfenFeatureUsageStarted() => QuillfenFeatureUsageHandler.FeatureUsageStarted(
        FeatureName, Viewer.GetUgcType(), "editor", QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: true);

    /// <summary>Compares at the end of an action, and never while something is held.</summary>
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
        Viewer.CheckForChanges();
    }

    private void DirtyUpdated(bool dirty)
    {
        passedTime = 0f;
        if (!dirty && AutoSaveEnabled)
            DeleteKept();
    }

    private void AutoSave()
    {
        if (!AutoSaveEnabled)
            return;

        Viewer.CheckForChanges();
        if (HasUnkeptChanges)
            Keep();
    }

    /// <summary>Once more, since what is kept also says that it has been sent.</summary>
    private void KeepWhatIsSent()
    {
        if (AutoSaveEnabled)
            Keep();
    }

    private void Keep()
    {
        (keptRevision, passedTime) = (Viewer.Revision, 0f);
        Viewer.SaveLocally(Viewer.GetUgcType());
    }

    /// <summary>What is changed from now on is kept anew.</summary>
    private void DeleteKept()
    {
        keptRevision = -1;
        if (DataModels.Get<UserSession>().Profile is { } profile)
            Managers.LocalStorageManager.DeleteByProfile(profile.Id, Viewer.GetUgcType());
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
}
