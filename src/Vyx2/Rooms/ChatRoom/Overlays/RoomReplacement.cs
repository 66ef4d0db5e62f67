using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A feature for which the player leaves the room, and whose use the feature registry does not report.</summary>
public abstract class RoomReplacement : IFeature, IChatroomOverlayFeature
{
    public event Action<IFeature>? Closed;

    public bool RequiresCameraClearing => false;

    public bool RequresUISwitch => true;

    public bool CausesDisconnect => true;

    public void Open() => throw new NotSupportedException($"{GetType().Name} needs to know what to open with.");

    public abstract void Close();

    protected void ReportClosed() => Closed?.Invoke(this);
}
