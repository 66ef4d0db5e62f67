namespace Vyx2.Shops;

/// <summary>Starts or stops the preview of a song in the shop.</summary>
public sealed class SoundPreviewEvent(SoundPreviewEvent.EventType type, VYXItemRelation? shopItemRendererModel = null) : EventBase
{
    public enum EventType
    {
        Play = 0,
        Stop = 1,

        /// <summary>Published before Stop when the player ends the preview, so that the creation's own music returns.</summary>
        UserClickedStopButton = 2,
    }

    public EventType Type { get; } = type;

    /// <summary>The song to play.</summary>
    public VYXItemRelation? ShopItemRendererModel { get; } = shopItemRendererModel;

    public static void Publish(EventType type, VYXItemRelation? item = null) => EventBus.Instance.Publish(new SoundPreviewEvent(type, item));
}
