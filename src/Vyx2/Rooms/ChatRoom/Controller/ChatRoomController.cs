using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Social;

namespace Vyx2.Rooms;

/// <summary>Runs a room: creates avatars from the server's messages, and sends the player's actions to the server.</summary>
public sealed partial class ChatRoomController : ZephraBehaviour
{
    private readonly Dictionary<int, string> profileIdsByAvatarIds = [];
    private readonly Dictionary<string, int> avatarIdsByProfileIds = [];

    /// <summary>Cancelled when the player leaves the room, together with everything that was started during the visit.</summary>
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

    /// <summary>The state of the player's avatar that was requested last.</summary>
    private AvatarState myAvatarState;

    public event Action? ActiveStatusChanged;

    public Camera Camera { get; set; } = null!;

    public SceneObject AvatarTemplate { get; set; } = null!;

    /// <summary>Name of the room. For a room built by a player, the id of that creation.</summary>
    [NotAuthored]
    public string? CurrentRoomType { get; set; }

    [NotAuthored]
    public LoadMode CurrentLoadMode { get; set; }

    /// <summary>Whether the player's avatar is in the room and ready.</summary>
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

    /// <summary>The avatar of a player, or null if he is not in the room.</summary>
    public Transform? GetAvatarTransformIfExistFromProfileId(string? profileId) =>
        GetAvatarIdFromProfileIdIfExist(profileId, out var avatarId) ? roomViewer.GetAvatarTransform(avatarId) : null;

    public int GetMyAvatarId() => myAvatarId;

    public RoomAvatar? GetControlledRoomAvatar() => GetRoomAvatar(myAvatarId);

    public RoomAvatar? GetRoomAvatar(int avatarId) => roomViewer.GetAvatar(avatarId);

    public AvatarController? GetMyAvatarController() => GetAvatarControllerFromId(myAvatarId);

    public AvatarController? GetAvatarControllerFromId(int avatarId) => avatarAnimator.GetAvatar(avatarId);

    /// <summary>The orthographic camera of the room, or null if the room is shown in perspective.</summary>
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

        // Name tags and speech bubbles must lie behind the chat, the buttons and the map.
        var canvas = Managers.UIManager.GetIgnoreSafeAreaLayer(UIConfig.IgnoreSafeAreaLayers.BehindBack)!;
        AvatarNames = App.Resources.Load<SceneObject>(AvatarNamesBehaviour.TemplatePath).Instantiate(canvas).Get<AvatarNamesBehaviour>()!;
        AvatarNames.Transform.SiblingIndex = 0;
        AvatarNames.Initialize(Camera, roomViewer);
        speechBubbles.Initialize(canvas, Camera);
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
