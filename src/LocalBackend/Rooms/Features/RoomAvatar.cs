using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>The position of an avatar in a room, and the one thing that it does at present.</summary>
internal sealed class RoomAvatar(string? template, JObject position, int direction, string[]? modifiers)
{
    public const int Right = 2;

    private JObject? destination;
    private string? emote;

    /// <summary>What an avatar does. Clients know these numbers, so they must not change.</summary>
    private enum State
    {
        Idle = 0,
        Walking = 1,
        Emoting = 2,
        Interacting = 3,
    }

    public JObject Position { get; set; } = position;

    /// <summary>The place to which the avatar walks, or its position if it stands.</summary>
    public JObject Goal => destination ?? Position;

    public int Direction { get; set; } = direction;

    public string? Mood { get; set; }

    public int? PropInUse { get; private set; }

    private State Doing => PropInUse is not null ? State.Interacting : emote is not null ? State.Emoting : destination is not null ? State.Walking : State.Idle;

    public void Rest()
    {
        destination = null;
        emote = null;
        PropInUse = null;
    }

    public void Walk(JObject to)
    {
        destination = to;
        emote = null;
        PropInUse = null;
    }

    public void Loop(string? animation)
    {
        destination = null;
        emote = animation;
        PropInUse = null;
    }

    public void Use(int propId)
    {
        destination = null;
        emote = null;
        PropInUse = propId;
    }

    public JObject Describe(RoomUser owner) => new()
    {
        ["ownerSessionId"] = owner.SessionId,
        ["ownerVipTier"] = owner.IsVip ? "vip" : null,
        ["prefabPath"] = template,
        ["position"] = Position,
        ["destination"] = Goal,
        ["state"] = (int)Doing,
        ["direction"] = Direction,
        ["emote"] = emote,
        ["mood"] = Mood,
        ["modifiers"] = modifiers is null ? null : new JArray(modifiers),
    };
}
