namespace Zephra.UI;

/// <summary>Changes scenes behind a transition. If a scene cannot be loaded, a replacement is shown.</summary>
public sealed class ZephraSceneManager : IManager
{
    /// <summary>The change that began last; <see cref="settled"/> is the one that brought the present scene.</summary>
    private SceneChange? latest;
    private SceneChange? settled;
    private bool hasLeftStart;
    private TaskCompletionSource<SceneContextData?> arrival = new();

    public event SceneChangedDelegate? SceneLoaded;

    /// <summary>Raised after a scene is unloaded and before the next one loads, but not for scenes from the asset service.</summary>
    public event SceneChangedDelegate? SceneUnloaded;

    /// <summary>Raised when a scene is about to be left, while its screens are still open.</summary>
    public event Action? Leaving;

    /// <summary>The present scene; null before the first one. While the next scene loads, this is still the old one, already unloaded.</summary>
    public SceneContextBase? Current { get; private set; }

    /// <summary>The scene of the change that began last, even after that change has ended.</summary>
    public SceneContextData? InProgress => latest?.Next;

    public SceneTransitions Transitions { get; } = new();

    public bool IsChanging => latest != settled;

    public void Initialize()
    {
    }

    /// <summary>Whether the scene is being loaded, or is the present one and not about to be left.</summary>
    public bool IsCurrentOrInProgress(string sceneName) => InProgress?.SceneName == sceneName;

    public void ChangeTo(string sceneName, bool reloadIfSameAsCurrent)
    {
        if (reloadIfSameAsCurrent || !IsCurrentOrInProgress(sceneName))
            ChangeTo(new SceneContextData(sceneName));
    }

    public void ChangeTo(SceneContextData? context) => TryBegin(context, isInCatalogue: false);

    public Task<SceneContextData> ChangeTo(string sceneName, CancellationToken ct) => ChangeTo(new SceneContextData(sceneName), ct);

    /// <summary>
    /// Changes the scene and waits until one is shown, which may be a different one if the change failed or was replaced. The token
    /// cancels the wait, not the change.
    /// </summary>
    public Task<SceneContextData> ChangeTo(SceneContextData? context, CancellationToken ct) =>
        ChangeAndWait(context, isInCatalogue: false, ct);

    /// <summary>Changes to a scene that is a template of the asset service.</summary>
    public void LoadSceneFromCatalog(SceneContextData? context) => TryBegin(context, isInCatalogue: true);

    /// <inheritdoc cref="LoadSceneFromCatalog(SceneContextData)"/>
    public Task<SceneContextData> LoadSceneFromCatalog(string sceneName, CancellationToken ct) =>
        LoadSceneFromCatalog(new SceneContextData(sceneName), ct);

    /// <inheritdoc cref="ChangeTo(SceneContextData, CancellationToken)"/>
    public Task<SceneContextData> LoadSceneFromCatalog(SceneContextData? context, CancellationToken ct) =>
        ChangeAndWait(context, isInCatalogue: true, ct);

    private async Task<SceneContextData> ChangeAndWait(SceneContextData? context, bool isInCatalogue, CancellationToken ct)
    {
        // The change may end before TryBegin returns, so the task to wait for is taken first.
        var end = arrival.Task;
        var arrived = TryBegin(context, isInCatalogue) ? await end.WaitAsync(ct) : null;
        return arrived ?? throw new InvalidOperationException("The scene was not changed.");
    }

    private bool TryBegin(SceneContextData? context, bool isInCatalogue)
    {
        if (context is null)
        {
            Report.Error("Can't change scene. Scene context data is null.");
            return false;
        }

        if (!isInCatalogue && !App.Scenes.Has(context.SceneName))
        {
            Report.Error($"Can't load scene '{context.SceneName}'. It doesn't exist in the build settings.");
            return false;
        }

        // The new change is set before the old one is abandoned, so that the old one knows it is no longer wanted.
        var replaced = IsChanging ? latest : null;
        var change = latest = new SceneChange(context, isInCatalogue);
        if (replaced is not null)
            Abandon(replaced);
        Transitions.Show(Current, context, () => Run(change));
        return true;
    }

    private void Abandon(SceneChange change)
    {
        Try(change.Abandon);
        if (Current.IsAlive())
            App.Scenes.Active = Current.SceneObject.Scene;
    }

    private async void Run(SceneChange change)
    {
        try
        {
            await Leave();
            if (change != latest)
                return;

            var context = await change.Run();
            if (change == latest)
                Arrive(change, context);
        }
        catch (Exception e) when (change == latest && !App.Lifecycle.IsQuitting)
        {
            Report.Exception(e, $"The scene {change.Next.SceneName} could not be loaded");
            FallBack(change);
        }
        catch (Exception)
        {
            // The change was abandoned for another scene, or the program is quitting.
        }
    }

    /// <summary>Closes the screens of the present scene and unloads the scene.</summary>
    private async Task Leave()
    {
        // On the first change there is no scene to leave, and the screens that the start has opened still cover the window.
        if (!hasLeftStart)
        {
            hasLeftStart = true;
            return;
        }

        var (change, context) = (settled, Current);
        settled = null;
        Receivers.Tell(Leaving, static receiver => receiver());
        Try(Managers.UIManager.LeaveScene);
        Try(() => Managers.ViewManager.CloseAll(force: false));
        if (change is null)
            return;

        await change.Unload();
        Try(context!.OnUnloaded);
        Assets.AssetCleanup.Instance.RequestUnloadUnusedAssets();
        if (!change.IsInCatalogue)
            Receivers.Tell(SceneUnloaded, receiver => receiver(change.Next));
    }

    private void Arrive(SceneChange change, SceneContextBase context)
    {
        (Current, settled) = (context, change);
        var waiting = arrival;
        arrival = new TaskCompletionSource<SceneContextData?>();
        context.IsLoaded = true;
        Try(context.OnLoaded);

        // The scene may have started another change in OnLoaded.
        if (change == latest)
            Transitions.Hide();
        Receivers.Tell(SceneLoaded, receiver => receiver(change.Next));
        waiting.SetResult(change.Next);
    }

    private void FallBack(SceneChange failed)
    {
        var (name, config) = (failed.Next.SceneName, GameConfig.Instance);
        var fallback = config.Scenes.Fallbacks.FirstOrDefault(entry => entry.From == name)?.To;
        if (name != config.ErrorSceneName && new[] { fallback, config.ErrorSceneName }.FirstOrDefault(scene => App.Scenes.Has(scene ?? "")) is { } next)
        {
            ChangeTo(next, reloadIfSameAsCurrent: true);
            return;
        }

        latest = settled;
        Abandon(failed);
        Report.Error($"There is no scene to show in place of '{name}'.");
        arrival.SetResult(null);
        arrival = new TaskCompletionSource<SceneContextData?>();
    }

    /// <summary>Runs a step of a scene change. An exception is reported and does not stop the change.</summary>
    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            Report.Exception(e, "A step of a scene change failed");
        }
    }
}
