namespace Vyx2.Shops;

/// <summary>A player wants to listen to a song before he chooses it, or has heard enough.</summary>
public sealed class SoundPreviewEvent(SoundPreviewEvent.EventType type, VYXItemRelation? shopItemRendererModel = null) : EventBase
{
    public enum EventType
    {
        Play = 0,
        Stop = 1,

        /// <summary>Comes before the stop, and lets the creation's own music return.</summary>
        UserClickedStopButton = 2,
    }

    public EventType Type { get; } = type;

    /// <summary>What to play.</summary>
    public VYXItemRelation? ShopItemRendererModel { get; } = shopItemRendererModel;

    public static void Publish(EventType type, VYXItemRelation? item = null) => EventBus.Instance.Publish(new SoundPreviewEvent(type, item));
}
