/*
 * Passes news of two kinds, creations and "wayd" texts, from whoever raises it to whoever has
 * subscribed. Each kind has its own delegate and its own StaticState, so subscribing to one does
 * not bring the other. The avatar and the profile id come with both.
 */
namespace Vyx2.Rooms;

/// <summary>Reports that a player in the room has published a creation.</summary>
public static class ShowNewUgcCreatedNotificationEvent
{
    private static readonly StaticState<UgcListener?> UgcListeners = new(() => null);
    private static readonly StaticState<WaydListener?> WaydListeners = new(() => null);

    public delegate void UgcListener(RoomAvatar avatar, string profileId, string? ugcType, string? snapshotUrl, string? ugcId);

    public delegate void WaydListener(RoomAvatar avatar, string profileId, string? text);

    public static event UgcListener? ShowNewUgcCreatedNotification
    {
        add => UgcListeners.Value += value;
        remove => UgcListeners.Value -= value;
    }

    public static event WaydListener? ShowNewWaydCreatedNotification
    {
        add => WaydListeners.Value += value;
        remove => WaydListeners.Value -= value;
    }

    /// <summary>
    /// Listeners run one after another within this call, and without listeners nothing happens.
    /// </summary>
    public static void OnShowNewUgcCreatedEvent(RoomAvatar avatar, string profileId, string? ugcType, string? snapshotUrl, string? ugcId) =>
        UgcListeners.Value?.Invoke(avatar, profileId, ugcType, snapshotUrl, ugcId);

    public static void OnShowNewWaydCreatedEvent(RoomAvatar avatar, string profileId, string? text) => WaydListeners.Value?.Invoke(avatar, profileId, text);
}
