using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows a chat room or a home: loads it, and tells what the player taps and what avatars walk into.</summary>
public partial class RoomViewer : IsometricViewer
{
    private static readonly StaticState<RoomViewer?> Current = new(() => null);

    private readonly List<string?> failedProps = [];
    private int lastModelVersion;

    public virtual event Action? OnRoomLoaded;

    public event Action? OnRoomLoadingError;

    /// <summary>The one that was made last.</summary>
    public static RoomViewer? Instance => Current.Value.OrNull();

    public bool RoomLoaded { get; private set; }

    /// <summary>The music that the owner of a home has chosen.</summary>
    [NotAuthored]
    public MusicElement? MusicElement { get; set; }

    [NotAuthored]
    public VYXItemRelation? MusicItemRelation { get; set; }

    public static void UpdatePropVisibilityByConfigValue(RoomProp prop)
    {
        if (prop.Model is not { } model || IsShown(model.ConfigValue, model.HideIfOn) is not { } isShown || isShown == prop.SceneObject.ActiveSelf)
            return;

        prop.SceneObject.SetActive(isShown);
        if (isShown && model.Animation is { Length: > 0 } animation)
            prop.PlayAnimation(animation, loop: true);
    }

    public void UpdatePropsVisibilityByConfigValue()
    {
        props.FindAll(prop => prop.IsAlive()).ForEach(UpdatePropVisibilityByConfigValue);
        foreach (var picture in InScene<CoveredPicture>(includeInactive: true))
            picture.Follow(RemoteConfigData.GetBoolValue);
    }

    /// <summary>A room without its connection is silent and takes no taps.</summary>
    public virtual void SetConnected(bool connected)
    {
        if (connected)
            ambientMusic.OrNull()?.Play();
        else if (MusicElement.IsAlive())
            MusicElement.Pause();
        else
            ambientMusic.OrNull()?.Stop();
        InteractionEnabled = connected;
    }

    public void HandleLoadingError(string reason) => OnRoomLoadingError?.Invoke();

    /// <summary>Reads a prop in the format of the room that was read last.</summary>
    public PropModel? DeserializePropModel(byte[] data) => RoomModelSerializerFactory.GetSerializer(lastModelVersion).DeserializeElementModel(data);

    public override int GetVersion() => RoomConfig.Instance.LatestSerializerVersion;

    protected override byte[] SerializeModel(UGCModel model) => RoomModelSerializerFactory.GetSerializer(GetVersion()).SerializeModel((RoomModel)model);

    protected override UGCModel? DeserializeModel(byte[] modelData, int version) =>
        RoomModelSerializerFactory.GetSerializer(lastModelVersion = version).DeserializeModel(modelData);

    protected override void OnAwake()
    {
        base.OnAwake();
        Current.Value = this;
        App.Events.IsClickableInWorld = IsClickable;
        this.Listen<CameraControllerEvent>(OnUserTapped);
        RemoteConfigManager.Instance.RemoteConfigDataUpdated += OnSwitched;
    }

    protected override void OnEnabled() => DataModels.Get<SceneData>().LastViewer = this;

    protected override void OnDestroyed()
    {
        CancelLoad();
        if (Current.Value == this)
            (Current.Value, App.Events.IsClickableInWorld) = (null, null);
        RemoteConfigManager.Instance.RemoteConfigDataUpdated -= OnSwitched;
        UnloadScene().Detach("The scene of a room could not be unloaded");
        base.OnDestroyed();
    }

    protected override void OnElementCreationError(UGCElementModel elementModel)
    {
        var assetName = (elementModel as PropModel)?.AssetName;
        EventBus.Instance.Publish(new ChatRoomPropLoadingError($"Error loading asset \"{assetName}\""));
        failedProps.Add(assetName);
    }

    protected override void OnAllElementsLoaded()
    {
        if (failedProps.Count > 0)
        {
            OnRoomLoadingError?.Invoke();
            return;
        }

        UpdatePropsVisibilityByConfigValue();
        base.OnAllElementsLoaded();
        AnnounceRoom();
    }

    /// <summary>A room stays as it is while its season is over and the player still in its story.</summary>
    private void OnSwitched()
    {
        if (!RunningSeason.IsOver)
            ShowWhatHasCome().Detach("The room does not show the new day");
    }

    /// <summary>A festival has more new pictures than can be decoded within a frame.</summary>
    private async Task ShowWhatHasCome()
    {
        var coming = props.FindAll(prop => prop.IsAlive() && prop is { SceneObject.ActiveSelf: false, Model: { } model } && IsShown(model.ConfigValue, model.HideIfOn) == true);
        Texture[] pictures = [.. coming.SelectMany(prop => prop.GetAllInChildren<SpriteRenderer>(includeInactive: true)).Select(part => part.Sprite?.Texture).OfType<Texture>().Distinct()];
        await Task.Run(() => Array.ForEach(pictures, static picture => picture.GetReady()));
        if (this.IsAlive())
            UpdatePropsVisibilityByConfigValue();
    }

    /// <summary>Null where the remote configuration says nothing about it.</summary>
    private static bool? IsShown(string? configValue, bool hideIfOn) =>
        !string.IsNullOrEmpty(configValue) && RemoteConfigData.HasKey(configValue) ? RemoteConfigData.GetBoolValue(configValue) != hideIfOn : null;

    private void AnnounceRoom()
    {
        RoomLoaded = true;
        OnRoomLoaded?.Invoke();
        EventBus.Instance.Publish(new RoomEvent(RoomEvent.EventType.AllElementsLoaded) { RoomBounds = ScrollRect });
    }
}
