using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Social;

namespace Vyx2.Rooms;

/// <summary>Runs a room with all who are in it: what its server says becomes avatars, and what the player taps becomes messages.</summary>
public sealed partial class ChatRoomController : ZephraBehaviour
{
    private readonly Dictionary<int, string> profileIdsByAvatarIds = [];
    private readonly Dictionary<string, int> avatarIdsByProfileIds = [];

    /// <summary>Ends with the visit, and with it all that was begun for it.</summary>
    private CancellationTokenSource visit = new();

    private ChatRoomService? service;
    private RoomViewer roomViewer = null!;
    private ActionRunner actionRunner = null!;
    private AvatarAnimator avatarAnimator = null!;
    private AvatarMover avatarMover = null!;
    private ChatRoomSpeechBubbles speechBubbles = null!;
    private InteractionIndicatorsController interactionIndicatorsController = null!;
    private int myAvatarId;
    private bool myAvatarInTheRoom;

    /// <summary>What the player's avatar was told to do last.</summary>
    private AvatarState myAvatarState;

    public event Action? ActiveStatusChanged;

    public Camera Camera { get; set; } = null!;

    public SceneObject AvatarTemplate { get; set; } = null!;

    /// <summary>The name of the room, or the id of the creation that it is.</summary>
    [NotAuthored]
    public string? CurrentRoomType { get; set; }

    [NotAuthored]
    public LoadMode CurrentLoadMode { get; set; }

    /// <summary>Whether the player's avatar is in the room and set up.</summary>
    public bool IsActive
    {
        get;
        private set
        {
            field = value;
            Receivers.Tell(ActiveStatusChanged, static listener => listener());
        }
    }

    public AvatarOffscreenIndicator? MyAvatarOffscreenIndicator { get; private set; }

    public AvatarNamesBehaviour AvatarNames { get; private set; } = null!;

    public ChatroomPetController PetController { get; private set; } = null!;

    public AvatarEffectsController AvatarEffectsController { get; private set; } = null!;

    public RoomViewer CurrenctRoomViewer => roomViewer;

    private static ChatRoomConfig Config => ConfigProvider.Instance.ChatRoomConfig;

    public string? TryGetProfileId(int avatarId) => profileIdsByAvatarIds.GetValueOrDefault(avatarId);

    public bool TryGetProfileIdFromAvatarId(int avatarId, [NotNullWhen(true)] out string? profileId) => profileIdsByAvatarIds.TryGetValue(avatarId, out profileId);

    public bool GetAvatarIdFromProfileIdIfExist(string? profileId, out int avatarId) => avatarIdsByProfileIds.TryGetValue(profileId ?? "", out avatarId);

    /// <summary>Null for a player who is not in the room.</summary>
    public Transform? GetAvatarTransformIfExistFromProfileId(string? profileId) =>
        GetAvatarIdFromProfileIdIfExist(profileId, out var avatarId) ? roomViewer.GetAvatarTransform(avatarId) : null;

    public int GetMyAvatarId() => myAvatarId;

    public RoomAvatar? GetControlledRoomAvatar() => GetRoomAvatar(myAvatarId);

    public RoomAvatar? GetRoomAvatar(int avatarId) => roomViewer.GetAvatar(avatarId);

    public AvatarController? GetMyAvatarController() => GetAvatarControllerFromId(myAvatarId);

    public AvatarController? GetAvatarControllerFromId(int avatarId) => avatarAnimator.GetAvatar(avatarId);

    /// <summary>Null in a room that is seen in perspective.</summary>
    public ChatroomCameraController? GetCameraController() => this.Get<ChatroomCameraController>();

    protected override void OnAwake()
    {
        CurrentMultiplayerChatRoom.Value = this;
        roomViewer = this.Get<RoomViewer>()!;
        actionRunner = this.Get<ActionRunner>()!;
        avatarAnimator = this.Get<AvatarAnimator>()!;
        avatarMover = this.Get<AvatarMover>()!;
        speechBubbles = this.Get<ChatRoomSpeechBubbles>()!;
        interactionIndicatorsController = this.Get<InteractionIndicatorsController>()!;
        AvatarEffectsController = new AvatarEffectsController();
        PetController = new ChatroomPetController(EventBus.Instance, roomViewer);

        // Names and bubbles belong to the room, and must not lie over the chat, the buttons or the map.
        var canvas = Managers.UIManager.GetIgnoreSafeAreaLayer(UIConfig.IgnoreSafeAreaLayers.BehindBack)!;
        AvatarNames = App.Resources.Load<SceneObject>(AvatarNamesBehaviour.TemplatePath).Instantiate(canvas).Get<AvatarNamesBehaviour>()!;
        AvatarNames.Transform.SiblingIndex = 0;
        AvatarNames.Initialize(Camera, roomViewer);
        speechBubbles.Initialize(canvas);
        this.Get<UgcNotificationBubblesController>()!.Initialize(canvas, Camera);
        roomViewer.ClickedOnFloor += ClickedOnFloor;
        ListenToProgram();
    }

    protected override void OnEnabled() => SetSiblingsEnabled(true);

    protected override void OnDisabled()
    {
        RoomLeft();
        SetSiblingsEnabled(false);
    }

    protected override void OnDestroyed()
    {
        visit.Cancel();
        StopListeningToProgram();
        PetController.Dispose();
        AvatarEffectsController.Dispose();
        if (CurrentMultiplayerChatRoom.Value is null || CurrentMultiplayerChatRoom.Value == this)
        {
            CurrentMultiplayerChatRoom.Value = null;
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Hide));
        }

        AvatarNames.OrNull()?.SceneObject.Destroy();
    }

    private void SetSiblingsEnabled(bool enabled)
    {
        foreach (var sibling in (ReadOnlySpan<Component>)[actionRunner, avatarAnimator, speechBubbles, avatarMover, interactionIndicatorsController])
            sibling.OrNull()?.Enabled = enabled;
    }
}
