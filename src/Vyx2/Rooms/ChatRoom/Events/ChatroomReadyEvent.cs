/*
 * Keeps its listeners in a StaticState that starts out empty. Raising the event sets
 * GameStatus.GameIsReady before it tells them, so a listener can already rely on that flag.
 */
using Vyx2.Account;

namespace Vyx2.Rooms;

/// <summary>Reports that the player's avatar is in a room.</summary>
public static class ChatroomReadyEvent
{
    private static readonly StaticState<Action?> Listeners = new(() => null);

    public static event Action? ChatroomReady
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public static void OnChatroomReadyEvent()
    {
        GameStatus.GameIsReady = true;
        Receivers.Tell(Listeners.Value, static listener => listener());
    }
}
