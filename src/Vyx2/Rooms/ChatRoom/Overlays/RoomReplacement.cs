using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.MiniGames;

namespace Vyx2.Rooms;

/// <summary>A feature for which the player leaves the room, and whose use the feature registry does not report.</summary>
public abstract class RoomReplacement : IFeature, IChatroomOverlayFeature
{
    public event Action<IFeature>? Closed;

    /// <summary>Not on the stage of a game, which goes on, and not in an editor, whose only ways out would lie below.</summary>
    public static bool CanReplaceRoom => !MiniGameHelper.IsPlayingAnyMiniGame() && !MyHomeModeController.IsEditing && ArtBookEditor.Instance is null;

    public bool CanOpen => CanReplaceRoom;

    public bool RequiresCameraClearing => false;

    public bool RequresUISwitch => true;

    public bool CausesDisconnect => true;

    public void Open() => throw new NotSupportedException($"{GetType().Name} needs to know what to open with.");

    public abstract void Close();

    protected void ReportClosed() => Closed?.Invoke(this);
}
