using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.MiniGames;

namespace Vyx2.Rooms;

/// <summary>A feature that disconnects the player from the room. <see cref="FeatureManager"/> sends no usage statistics for it.</summary>
public abstract class RoomReplacement : IFeature, IChatroomOverlayFeature
{
    public event Action<IFeature>? Closed;

    /// <summary>
    /// Whether such a feature may open now. Not allowed during games, which would continue, and in editors or above another such feature, whose exit
    /// buttons would be covered or gone.
    /// </summary>
    public static bool CanReplaceRoom => !MiniGameHelper.IsPlayingAnyMiniGame() && !MyHomeModeController.IsEditing && ArtBookEditor.Instance is null
        && !FeatureManager.Instance.TryGetFirstInstanceOf<RoomReplacement>(out _);

    public bool CanOpen => CanReplaceRoom;

    public bool RequiresCameraClearing => false;

    public bool RequresUISwitch => true;

    public bool CausesDisconnect => true;

    public void Open() => throw new NotSupportedException($"{GetType().Name} needs to know what to open with.");

    public abstract void Close();

    protected void ReportClosed() => Closed?.Invoke(this);
}
