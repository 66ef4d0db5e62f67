namespace Vyx2.Avatars;

/// <summary>The panel in which the player composes a look. The game has no such editor yet, so no scene holds one.</summary>
public sealed class DressingRoomLooks : ZephraBehaviour
{
    private static readonly StaticState<DressingRoomLooks?> Current = new(() => null);

    public static DressingRoomLooks? Instance => Current.Value.OrNull();

    public void Open() => Announce(LooksEvent.EventType.LooksOpened);

    public void CloseLooks() => Announce(LooksEvent.EventType.LooksIsClosing);

    protected override void OnAwake() => Current.Value = this;

    private void Announce(LooksEvent.EventType type)
    {
        if (this.IsAlive())
            EventBus.Instance.Publish(new LooksEvent(type));
    }
}
