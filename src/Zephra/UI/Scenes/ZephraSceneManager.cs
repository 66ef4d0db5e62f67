namespace Zephra.UI;

/// <summary>Changes from one scene to the next behind a transition, and to another one where that fails.</summary>
public sealed class ZephraSceneManager : IManager
{
    /// <summary>The change that began last, and the one that has brought the present scene.</summary>
    private SceneChange? latest;
    private SceneChange? settled;
    private bool hasLeftStart;
    private TaskCompletionSource<SceneContextData?> arrival = new();

    public event SceneChangedDelegate? SceneLoaded;

    /// <summary>Raised before the next scene loads; not for scenes of the asset service.</summary>
    public event SceneChangedDelegate? SceneUnloaded;

    /// <summary>Raised while the screens of the scene that is left are still open.</summary>
    public event Action? Leaving;

    /// <summary>Null before the first scene. While the next one loads it is already gone from the screen.</summary>
    public SceneContextBase? Current { get; private set; }

    /// <summary>Of the change that began last; it stays when that has ended.</summary>
    public SceneContextData? InProgress => latest?.Next;

    public SceneTransitions Transitions { get; } = new();

    public bool IsChanging => latest != settled;

    public void Initialize()
    {
    }

    /// <summary>Whether the player is in a scene and stays there, or is on his way to it.</summary>
    public bool IsCurrentOrInProgress(string sceneName) => InProgress?.SceneName == sceneName;

    public void ChangeTo(string sceneName, bool reloadIfSameAsCurrent)
    {
        if (reloadIfSameAsCurrent || !IsCurrentOrInProgress(sceneName))
            ChangeTo(new SceneContextData(sceneName));
    }

    public void ChangeTo(SceneContextData? context) => TryBegin(context, isInCatalogue: false);

    public Task<SceneContextData> ChangeTo(string sceneName, CancellationToken ct) => ChangeTo(new SceneContextData(sceneName), ct);

    /// <summary>Ends when the player has arrived, which may be in another scene. The token ends the wait and not the change.</summary>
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
        // A change may end before it has even returned.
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

        // The old change must know that it is no longer wanted when it is told to end.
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
            // Given up for another scene, or with the program.
        }
    }

    /// <summary>Closes what belongs to the present scene, and the scene itself.</summary>
    private async Task Leave()
    {
        // What the start has put up still covers the screen.
        if (!hasLeftStart)
        {
            hasLeftStart = true;
            return;
        }

        var (change, context) = (settled, Current);
        settled = null;
        Receivers.Tell(Leaving, static receiver => receiver());
        Try(() => Managers.UIManager.CloseAll(keepPersistent: true));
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

        // The scene may have sent the player on at once.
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

    /// <summary>A scene or a screen that fails at its own end does not keep the player from the next.</summary>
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
