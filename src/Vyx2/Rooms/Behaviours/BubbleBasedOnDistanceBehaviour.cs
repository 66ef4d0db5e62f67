using System.Numerics;
using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Says one of a few things when the player walks into the trigger beside it.</summary>
public sealed class BubbleBasedOnDistanceBehaviour : Component, ITriggerHandler
{
    private Transform? player;
    private double lastShownAt;

    /// <summary>The player has to be nearer than this to the spot.</summary>
    public float SpawnAvatarDistance { get; set; } = 5f;

    /// <summary>The least seconds between two bubbles.</summary>
    public float BreakTime { get; set; } = 15f;

    /// <summary>The spot that speaks; without one it is this object.</summary>
    public Transform? SpawnPoint { get; set; }

    public Vector3 SpawnPointOffset { get; set; }

    public Color FontColor { get; set; } = Color.Black;

    public Color BubbleColor { get; set; } = Color.White;

    /// <summary>Keys of texts.</summary>
    public List<string> Locales { get; set; } = [];

    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (visitor.Transform != player && !RoomAvatar.IsOwn(visitor))
            return;

        player = visitor.Transform;
        var (spot, now) = (SpawnPoint ?? Transform, App.Clock.FixedTime);
        if ((lastShownAt > 0 && now - lastShownAt < BreakTime) || Vector3.Distance(player.Position, spot.Position) >= SpawnAvatarDistance)
            return;

        lastShownAt = now;
        if (Locales.Count == 0)
            return;

        var text = Managers.LocalizationManager.Translate(Locales[SharedRandom.Range(0, Locales.Count)]);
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
