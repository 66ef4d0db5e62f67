using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows a chat room or a home: loads it, and reports what the player clicks and which props avatars walk into.</summary>
public partial class RoomViewer : IsometricViewer
{
    private static readonly StaticState<RoomViewer?> Current = new(() => null);

    private readonly List<string?> failedProps = [];
    private int lastModelVersion;

    public virtual event Action? OnRoomLoaded;

    public event Action? OnRoomLoadingError;

    /// <summary>The viewer that was created last, or null.</summary>
    public static RoomViewer? Instance => Current.Value.OrNull();

    public bool RoomLoaded { get; private set; }

    /// <summary>The music that the owner of a home has chosen. Null in other rooms.</summary>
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

    /// <summary>Switches the room's music and clicks on or off, depending on whether the player is connected to it.</summary>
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

    /// <summary>Reads a prop in the format of the room that was loaded last.</summary>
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
        {
            Current.Value = null;
            App.Events.IsClickableInWorld = null;
        }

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

    /// <summary>
    /// Updates the room when the remote configuration changes. While the player's season is over but he has not left it, the room stays as it is.
    /// </summary>
    private void OnSwitched()
    {
        if (!RunningSeason.IsOver)
            ShowWhatHasCome().Detach("The room does not show the new day");
    }

    /// <summary>Shows new props. Their pictures are decoded in the background first, because a festival has too many for one frame.</summary>
    private async Task ShowWhatHasCome()
    {
        var coming = props.FindAll(prop => prop.IsAlive() && prop is { SceneObject.ActiveSelf: false, Model: { } model } && IsShown(model.ConfigValue, model.HideIfOn) == true);
        var pictures = coming
            .SelectMany(prop => prop.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            .Select(part => part.Sprite?.Texture)
            .OfType<Texture>()
            .Distinct()
            .ToList();
        await Task.Run(() => pictures.ForEach(static picture => picture.GetReady()));
        if (this.IsAlive())
            UpdatePropsVisibilityByConfigValue();
    }

    /// <summary>Whether a prop is visible, or null if the remote configuration does not say.</summary>
    private static bool? IsShown(string? configValue, bool hideIfOn) =>
        !string.IsNullOrEmpty(configValue) && RemoteConfigData.HasKey(configValue) ? RemoteConfigData.GetBoolValue(configValue) != hideIfOn : null;

    private void AnnounceRoom()
    {
        RoomLoaded = true;
        OnRoomLoaded?.Invoke();
        EventBus.Instance.Publish(new RoomEvent(RoomEvent.EventType.AllElementsLoaded) { RoomBounds = ScrollRect });
    }
}
