using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2;

/// <summary>The numbers by which the game's presentation is tuned. It stands above the wings, so that all of them find it before the framework's class of this name.</summary>
public sealed class ConfigProvider : ConfigAsset
{
    public static ConfigProvider Instance => App.Resources.Load<ConfigProvider>("config/ConfigProvider");

    public ChatroomCameraControlConfig CameraControl { get; init; } = new();

    public OffScreenUIConfig AvatarOffscreen { get; init; } = new();

    public InteractionIndicatorsConfig WalkToIndicator { get; init; } = new();

    public InteractionIndicatorsConfig InteractableObjectIndicator { get; init; } = new();

    public InteractionIndicatorsConfig ExitRoomIndicator { get; init; } = new();

    public AvatarCustomizerCameraConfig AvatarCustomizerCamera { get; init; } = new();

    public DressingRoomTweensConfig DressingRoomTweens { get; init; } = new();

    public AvatarNameTransparencyConfig AvatarNameTransparency { get; init; } = new();

    public ExitChatroomAnimationConfig ExitChatroomAnimation { get; init; } = new();

    public ChatRoomConfig ChatRoomConfig { get; init; } = new();

    public MovieConfig MovieConfig { get; init; } = new();

    public MyHomeConfig MyHomeConfig { get; init; } = new();

    public LevelGates LevelGates { get; init; } = new();
}
