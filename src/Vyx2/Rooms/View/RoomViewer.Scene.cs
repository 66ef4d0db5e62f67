using System.Numerics;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Rooms;

public partial class RoomViewer
{
    /// <summary>
    /// The only folder from which scenes are loaded. Homes are files made by other players, and the scene name in them must not refer to anything
    /// else.
    /// </summary>
    private const string SceneFolder = "rooms";

    private const float ProgressBeforeScene = 0.25f;

    protected Vector3 spawnPoint;
    protected CancellationTokenSource? tokenSource;

    private Vector2 spawnAreaSize;
    private CatalogScene? sceneInstance;
    private Task? sceneLoading;
    private AmbientMusic? ambientMusic;

    /// <summary>The loaded scene of the room, or null.</summary>
    public Scene? RoomScene => sceneInstance?.Completion.Result;

    public static void SetLayersToStatic(SceneObject root)
    {
        var config = RoomConfig.Instance;
        var ignored = App.Layers.Number(IgnoreInteractionsLayer);
        foreach (var part in root.GetAllInChildren<Transform>(includeInactive: true))
            part.SceneObject.Layer = part.SceneObject.Layer == ignored ? config.StaticNonInteractableLayer : config.StaticLayer;
    }

    public Vector3 GetSpawnPoint() => spawnPoint;

    public Vector2 GetSpawnAreaSize() => spawnAreaSize;

    /// <summary>
    /// Loads a room that is part of the game. The result is reported by one of the two events. Cancelled only by the next load or when the viewer is
    /// destroyed.
    /// </summary>
    public async Task LoadFromAsset(string name, CancellationToken cancellationToken)
    {
        var token = BeginLoad();
        var hasLoaded = await LoadScene(name, token);
        token.ThrowIfCancellationRequested();
        if (!hasLoaded)
            return;

        model = new RoomModel { Name = name, Template = name, Elements = [] };
        BuildRoom().Detach($"The props of the room {name} could not be built");
    }

    /// <summary>Replaces the present scene. Returns false if it was cancelled or has failed; failures are reported.</summary>
    public async Task<bool> LoadScene(string name, CancellationToken token)
    {
        while (sceneLoading is { IsCompleted: false })
            await Task.WhenAny(sceneLoading);
        if (token.IsCancellationRequested)
            return false;

        if (RoomScene?.Name != name)
            await (sceneLoading = ReplaceScene(name, token));
        return RoomScene?.Name == name;
    }

    public async Task<bool> LoadSceneAndShowProgress(string name, CancellationToken token)
    {
        var isWanted = true;
        CatalogScene load;
        App.Scenes.Loaded += HideWhatIsAway;
        try
        {
            load = new CatalogScene($"{SceneFolder}/{name}", name);
            while (isWanted && !load.Completion.IsCompleted)
            {
                EventBus.Instance.Publish(new GameProgressEvent((int)MathF.Round(Maths.Lerp(ProgressBeforeScene, 1f, load.Progress) * 100f)));
                await App.Loop.EndOfFrame();
                isWanted = !token.IsCancellationRequested && this.IsAlive();
            }
        }
        finally
        {
            App.Scenes.Loaded -= HideWhatIsAway;
        }

        if (isWanted && load.Completion.IsCompletedSuccessfully)
        {
            sceneInstance = load;
            return true;
        }

        if (isWanted)
            Report.Exception(load.Completion.Exception!.GetBaseException(), $"The room {name} could not be loaded");
        await load.Unload();
        return false;
    }

    public bool TrySetBoundsFromScene()
    {
        if (InScene<RoomBounds>().FirstOrDefault() is not { } marker)
            return false;

        ScrollRect = marker.Area;
        return true;
    }

    public bool TrySetSpawnPointFromScene()
    {
        if (InScene<SpawnPoint>().FirstOrDefault() is not { } marker)
            return false;

        (spawnPoint, spawnAreaSize) = (marker.Transform.Position, marker.Size);
        return true;
    }

    protected virtual async Task OnLoadedFromAsset()
    {
        await TakeInScene();
        AnnounceRoom();
    }

    /// <summary>Registers everything that the scene contains: props, camera bounds, spawn point and music.</summary>
    protected async Task TakeInScene()
    {
        foreach (var info in InScene<PropInfo>(includeInactive: true).ToList())
            await AddSceneProp(info);

        TrySetBoundsFromScene();
        TrySetSpawnPointFromScene();
        ambientMusic = InScene<AmbientMusic>().FirstOrDefault();
    }

    /// <summary>Cancels the running load and returns the token for the next one.</summary>
    protected CancellationToken BeginLoad()
    {
        CancelLoad();
        tokenSource = new CancellationTokenSource();
        return tokenSource.Token;
    }

    /// <summary>Searches only the room's own scene, because the previous room may still be unloading.</summary>
    protected IEnumerable<T> InScene<T>(bool includeInactive = false)
        where T : class => RoomScene?.Roots.SelectMany(root => root.GetAllInChildren<T>(includeInactive)) ?? [];

    /// <summary>
    /// Hides props that are not shown today before the scene is first drawn. Otherwise the pictures of all festivals would be decoded.
    /// </summary>
    private static void HideWhatIsAway(Scene scene)
    {
        foreach (var prop in scene.Roots.SelectMany(root => root.GetAllInChildren<PropInfo>()).Where(prop => IsShown(prop.ConfigValue, prop.HideIfOn) == false))
        {
            // Must be added before the object is deactivated. Otherwise the component would never start, and nobody would be told when it is
            // destroyed.
            prop.GetOrAdd<RoomProp>();
            prop.SceneObject.SetActive(false);
        }
    }

    /// <summary>Builds the room and reports failures, because other classes wait for the result.</summary>
    private async Task BuildRoom()
    {
        try
        {
            await OnLoadedFromAsset();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            HandleLoadingError(e.Message);
            throw;
        }
    }

    private async Task AddSceneProp(PropInfo info)
    {
        var prop = info.GetOrAdd<RoomProp>();
        await prop.SetModel(info.GeneratePropModel());
        ListenTo(prop);
        if (prop.Model is { Animation: { Length: > 0 } animation })
            prop.PlayAnimation(animation, loop: true);
        AddProp(prop);
        UpdatePropVisibilityByConfigValue(prop);
    }

    private async Task ReplaceScene(string name, CancellationToken token)
    {
        await UnloadScene();
        if (token.IsCancellationRequested)
            return;

        if (await LoadSceneAndShowProgress(name, token))
        {
            foreach (var root in RoomScene!.Roots)
                SetLayersToStatic(root);
        }
        else if (!token.IsCancellationRequested && this.IsAlive())
        {
            OnRoomLoadingError?.Invoke();
        }
    }

    private Task UnloadScene()
    {
        (var scene, sceneInstance) = (sceneInstance, null);
        return scene?.Unload() ?? Task.CompletedTask;
    }

    private void CancelLoad()
    {
        (var source, tokenSource) = (tokenSource, null);
        source?.Cancel();
        source?.Dispose();
    }
}
