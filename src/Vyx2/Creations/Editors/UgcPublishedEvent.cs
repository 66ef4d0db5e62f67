using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Raised when the player has published a creation, or a new version of one.</summary>
public static class UgcPublishedEvent
{
    private static readonly StaticState<Action<UgcItem>?> Listeners = new(() => null);

    public static event Action<UgcItem>? UgcPublished
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public static void OnUgcPublished(UgcItem item) => Receivers.Tell(Listeners.Value, listener => listener(item));
}
