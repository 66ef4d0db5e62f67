using Engine.Navigation;
using Vyx2.Assets;
using Vyx2.Rooms;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed partial class MyHomeViewer
{
    /// <summary>The largest number of elements that are loaded. A home has only 64 squares, but a stranger's file could list any number.</summary>
    private const int MostElements = 200;

    /// <summary>Height up to which furniture, such as a rug, can be walked over.</summary>
    private const float HighestRug = 0.1f;

    private int totalProps;
    private int remainingProps;

    /// <summary>Whether furniture that is not paid for stays when a document has loaded. It must stay in unsaved work.</summary>
    [NotAuthored]
    public bool KeepsWhatIsTriedOn { get; set; }

    /// <summary>Adds a prop to the room and to its document.</summary>
    /// <exception cref="PropFailedToLoadException">The prop could not be loaded; neither has been changed.</exception>
    public async Task<RoomProp> AddProp(string assetName, CancellationToken token)
    {
        var prop = await LoadRoomProp(assetName, token);
        try
        {
            var propModel = prop.Get<PropInfo>()?.GeneratePropModel() ?? new PropModel();
            propModel.AssetName = assetName;
            await prop.SetModel(propModel);
            token.ThrowIfCancellationRequested();
            GetModel<RoomModel>()!.AddProp(propModel);
            prop.Id = propModel.Id;
        }
        catch
        {
            prop.OrNull()?.Destroy();
            throw;
        }

        prop.Transform.SetParent(Transform, keepWorldPlacement: false);
        AddElement(prop);
        return prop;
    }

    /// <summary>Removes elements of an item that are in the document but could not be shown. Call it when the item has been placed again.</summary>
    public void ForgetLostPlaceOf(string? inventoryId)
    {
        var shown = elements.Select(element => element.GetModel()).ToHashSet();
        if (!string.IsNullOrEmpty(inventoryId))
            model?.Elements?.RemoveAll(lost => lost.InventoryId == inventoryId && !shown.Contains(lost));
    }

    protected override async Task PopulateFromModel(CancellationToken token)
    {
        var loading = BeginLoad();
        EventBus.Instance.Publish(new SetLoadingScreenDebugText());
        EventBus.Instance.Publish(new GameProgressEvent(5));
        if (model is not RoomModel room)
            return;

        room.Elements ??= [];
        totalProps = remainingProps = Math.Min(room.Elements.Count, MostElements);
        MusicElement = null;

        // A stranger's file could name any room of the game.
        if (!Config.MyHomeTemplates.Contains(room.Template))
            room.Template = Config.DefaultMyHomeTemplate;
        if (!await LoadScene(room.Template!, loading))
            return;

        await TakeInScene();
        if (!TrySetSpawnPointFromScene())
            spawnPoint = room.SpawnPoint;
        if (!TrySetBoundsFromScene())
            ScrollRect = new Rect(room.LeftBound, room.TopBound, room.RightBound - room.LeftBound, room.BottomBound - room.TopBound);
        EventBus.Instance.Publish(new SetLoadingScreenDebugText());
        EventBus.Instance.Publish(new GameProgressEvent(7));
        await LoadElements(room, loading);
    }

    protected override void OnElementLoaded(UGCElement element)
    {
        base.OnElementLoaded(element);
        remainingProps--;
        switch (element)
        {
            case RoomProp { Model: { } prop } roomProp:
                EventBus.Instance.Publish(new RoomLoadingStatusEvent(RoomLoadingStatusEventType.PropLoaded, new RoomLoadingStatusPayload(prop.AssetName, remainingProps, totalProps)));
                ListenTo(roomProp);
                if (!string.IsNullOrEmpty(prop.Animation))
                    roomProp.PlayAnimation(prop.Animation, loop: true);
                roomProp.SetPropColor(prop.GetColors());
                break;
            case Creations.MusicElement music:
                MusicElement = music;
                music.AudioSource.Group = AudioControls.Instance.GetMixerGroup(VYX2MixerGroupType.Ambient);
                break;
        }
    }

    protected override void OnAllElementsLoaded()
    {
        RemovePropsWithoutInventoryId();
        if (MusicElement.IsAlive())
        {
            Managers.AudioManager.StopAmbientSound(0f);
            MusicElement.Active = true;
        }

        KeepWalkersOffFurniture();
        base.OnAllElementsLoaded();
        InitializeAfterLoading();
    }

    /// <summary>Whether an asset is a prop; only props have such a file. A stranger's document could name any template of the game.</summary>
    private static bool IsProp(string assetName) => Managers.AssetManager.CanLoadAsset<TextAsset>($"{assetName}_prop_model");

    private static async Task<RoomProp> LoadRoomProp(string assetName, CancellationToken token)
    {
        var loader = new DefaultPropLoader(assetName);
        if (!IsProp(assetName) || !await loader.Load(token))
        {
            loader.Dispose();
            Report.Error("MyHomeViewer Failed to load prop", $"Failed prop in MyHomeViewer '{assetName}'");
            throw new PropFailedToLoadException(assetName);
        }

        var prop = loader.AssetLoaded!.GetOrAdd<RoomProp>();
        prop.Loader = loader;
        return prop;
    }

    /// <summary>Loads all elements. One that fails is left out, but stays in the document.</summary>
    private async Task LoadElements(RoomModel room, CancellationToken token)
    {
        var loads = room.Elements!.Take(MostElements).ToList().ConvertAll(element => LoadElement(element, token));
        try
        {
            await Task.WhenAll(loads);
        }
        catch (PropFailedToLoadException e)
        {
            Log.Warning($"A home is shown without what could not be made of it: {e.Message}");
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
            return;
        }

        if (!token.IsCancellationRequested && this.IsAlive())
            OnAllElementsLoaded();
    }

    /// <summary>Loads an element if it is a prop or music. Homes consist of nothing else, so everything else in the file is ignored.</summary>
    private Task LoadElement(UGCElementModel element, CancellationToken token) => element switch
    {
        PropModel { AssetName.Length: > 0 } prop => LoadProp(prop, token),
        MusicElementModel => CreateElementWithoutAddingToModel(element, token),
        _ => Task.CompletedTask,
    };

    /// <summary>Loads a prop. Its behaviour is always taken from the game's own files, never from the document.</summary>
    private async Task LoadProp(PropModel stored, CancellationToken token)
    {
        var prop = await LoadRoomProp(stored.AssetName!, token);
        if (prop.Get<PropInfo>()?.GeneratePropModel() is { } own)
        {
            stored.Flippability = own.Flippability;
            stored.MaxUsers = own.MaxUsers;
            stored.Animation = own.Animation;
            stored.IgnoreInteractions = own.IgnoreInteractions;
            stored.InteractionOptions = own.InteractionOptions;
            stored.HasTrustedOptions = true;
            stored.Local = own.Local;
            (stored.DefaultInteractionOption, stored.ExitInteractionOption) = (own.DefaultInteractionOption, own.ExitInteractionOption);
            stored.ConfigValue = own.ConfigValue;
            stored.HideIfOn = own.HideIfOn;
            stored.TriggerItemAction = own.TriggerItemAction;
            stored.Static = false;
        }

        await prop.SetModel(stored);

        // Meanwhile the player may have put the same piece somewhere else.
        if (token.IsCancellationRequested || !this.IsAlive() || model?.Elements?.Contains(stored) != true)
        {
            prop.OrNull()?.Destroy();
            token.ThrowIfCancellationRequested();
            return;
        }

        prop.Transform.SetParent(Transform, keepWorldPlacement: false);
        PlaceAsOwnerCould(prop, stored);
        AddElement(prop);
        await AddSeats(prop);
    }

    /// <summary>Places a prop only where the editor would allow it, or a stranger's document could hide the whole home behind one bed.</summary>
    private void PlaceAsOwnerCould(RoomProp prop, PropModel stored)
    {
        FurniturePlacement.Turn(prop.Transform, isMirrored: stored.Scale.X < 0f);
        var (size, turn) = (prop.Transform.LocalScale, prop.Transform.LocalRotation);
        PlaceAsStored(prop, stored);
        (prop.Transform.LocalScale, prop.Transform.LocalRotation) = (size, turn);
        if (InScene<NavigationSurface>().FirstOrDefault() is { } ground)
            prop.Transform.LocalPosition = FurniturePlacement.Within(prop.Transform.LocalPosition, ground.Bounds, Config.GridSize);
    }

    /// <summary>Removes props that nobody owns, because they were only tried on. If several have the same id, only the last one stays.</summary>
    private void RemovePropsWithoutInventoryId()
    {
        var ids = new HashSet<int>();
        for (var i = elements.Count - 1; i >= 0; i--)
        {
            if (!elements[i].IsAlive())
                elements.RemoveAt(i);
            else if (elements[i] is not Creations.MusicElement and not { Static: true } && !(elements[i] is RoomProp { Model: { } prop } && Belongs(prop) && ids.Add(prop.Id)))
                RemoveElement(elements[i]);
        }

        bool Belongs(PropModel prop) => !string.IsNullOrEmpty(prop.InventoryId) || (KeepsWhatIsTriedOn && !string.IsNullOrEmpty(prop.ShopListingId));
    }

    private void KeepWalkersOffFurniture()
    {
        var solid = elements.OfType<RoomProp>().Select(prop => prop.GetBounds()).Where(box => box.Size.Y > HighestRug);
        InScene<NavigationSurface>().FirstOrDefault()?.Obstacles = [.. solid.Select(box => Rect.FromEdges(box.Min.X, box.Min.Z, box.Max.X, box.Max.Z))];
    }
}
