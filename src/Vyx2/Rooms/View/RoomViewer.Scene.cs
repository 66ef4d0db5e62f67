using System.Numerics;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Rooms;

public partial class RoomViewer
{
    /// <summary>A home names its scene in a file of another player; nothing outside this folder can be meant.</summary>
    private const string SceneFolder = "rooms";

    private const float ProgressBeforeScene = 0.25f;

    protected Vector3 spawnPoint;
    protected CancellationTokenSource? tokenSource;

    private Vector2 spawnAreaSize;
    private CatalogScene? sceneInstance;
    private Task? sceneLoading;
    private AmbientMusic? ambientMusic;

    /// <summary>Null until it has loaded.</summary>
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

    /// <summary>Loads a room that is a scene. One of the two events tells how it went; only the next load and the viewer's end cancel it.</summary>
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

    /// <summary>Puts a scene in place of the one that is there. False after a failure, which is reported, and after a cancellation.</summary>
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

    /// <summary>Takes over what stands in the scene, with its bounds, its way in and its music.</summary>
    protected async Task TakeInScene()
    {
        foreach (var info in InScene<PropInfo>(includeInactive: true).ToList())
            await AddSceneProp(info);

        TrySetBoundsFromScene();
        TrySetSpawnPointFromScene();
        ambientMusic = InScene<AmbientMusic>().FirstOrDefault();
    }

    /// <summary>Ends the load that is under way. The token is that of the next one.</summary>
    protected CancellationToken BeginLoad()
    {
        CancelLoad();
        tokenSource = new CancellationTokenSource();
        return tokenSource.Token;
    }

    /// <summary>Looks nowhere else, for the last room may still be unloading.</summary>
    protected IEnumerable<T> InScene<T>(bool includeInactive = false)
        where T : class => RoomScene?.Roots.SelectMany(root => root.GetAllInChildren<T>(includeInactive)) ?? [];

    /// <summary>The scene is drawn before the viewer takes over its props, and the pictures of all festivals would be decoded for that.</summary>
    private static void HideWhatIsAway(Scene scene)
    {
        foreach (var prop in scene.Roots.SelectMany(root => root.GetAllInChildren<PropInfo>()).Where(prop => IsShown(prop.ConfigValue, prop.HideIfOn) == false))
        {
            // It has to wake up, or nobody would hear when it goes.
            prop.GetOrAdd<RoomProp>();
            prop.SceneObject.SetActive(false);
        }
    }

    /// <summary>Whoever waits for the room has to hear of a failure, or he would wait for ever.</summary>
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
