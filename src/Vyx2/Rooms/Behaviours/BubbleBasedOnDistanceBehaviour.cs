using System.Numerics;
using Engine.Physics;
using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Shows a speech bubble with a random text when the player's avatar enters the trigger on the same object.</summary>
public sealed class BubbleBasedOnDistanceBehaviour : Component, ITriggerHandler
{
    private Transform? player;
    private double lastShownAt;

    /// <summary>Largest distance between the avatar and <see cref="SpawnPoint"/> at which a bubble is shown.</summary>
    public float SpawnAvatarDistance { get; set; } = 5f;

    /// <summary>Minimum number of seconds between two bubbles.</summary>
    public float BreakTime { get; set; } = 15f;

    /// <summary>The place where the bubble appears. If null, this object's own place is used.</summary>
    public Transform? SpawnPoint { get; set; }

    public Vector3 SpawnPointOffset { get; set; }

    public Color FontColor { get; set; } = Color.Black;

    public Color BubbleColor { get; set; } = Color.White;

    /// <summary>Localisation keys of the texts.</summary>
    public List<string> Locales { get; set; } = [];

    /// <summary>The keys for players who may not chat, where the others send them to the chat. If empty, all read the same.</summary>
    public List<string> LocalesWithoutChat { get; set; } = [];

    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (visitor.Transform != player && !RoomAvatar.IsOwn(visitor))
            return;

        player = visitor.Transform;
        var (spot, now) = (SpawnPoint ?? Transform, App.Clock.Time);
        if ((lastShownAt > 0 && now - lastShownAt < BreakTime) || Vector3.Distance(player.Position, spot.Position) >= SpawnAvatarDistance)
            return;

        lastShownAt = now;
        var locales = LocalesWithoutChat.Count > 0 && !AccountGate.IsOpen(Wish.Chat) ? LocalesWithoutChat : Locales;
        if (locales.Count == 0)
            return;

        var text = Managers.LocalizationManager.Translate(locales[SharedRandom.Range(0, locales.Count)]);
        ChatRoomSpeechBubbles.Instance?.DisplaySpeechBubbleOnTransform(text, FontColor, BubbleColor, SpawnPointOffset, spot);
    }

    void ITriggerHandler.OnTriggerLeft(Collider visitor)
    {
    }

    protected override void OnCreated() => EventBus.Instance.BindToEvent<ChatroomAvatarEvent>(OnAvatarEvent);

    protected override void OnRemoved() => EventBus.Instance.UnbindFromEvent<ChatroomAvatarEvent>(OnAvatarEvent);

    private void OnAvatarEvent(ChatroomAvatarEvent news)
    {
        if (news is not { Type: ChatroomAvatarEvent.EventType.Spawned, IsControlledAvatar: true })
            return;

        EventBus.Instance.UnbindFromEvent<ChatroomAvatarEvent>(OnAvatarEvent);
        player = news.AvatarSceneObject?.Transform;
    }
}
