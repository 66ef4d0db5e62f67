using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>
/// The rules of one game in one room. The room calls one method after the other, so rules need no locks; what they want of
/// the database goes through <see cref="GameRoom.Ask{T}"/>.
/// </summary>
internal abstract class MiniGame(GameRoom room)
{
    protected GameRoom Room => room;

    /// <summary>Whether residents may take free places now.</summary>
    public abstract bool IsOpenToResidents { get; }

    /// <summary>The player has been told who is here, and must now be told how the game stands. He may have been here before.</summary>
    public abstract void Enter(GamePlayer player);

    /// <summary>The player is no longer among those in the room.</summary>
    public abstract void Leave(GamePlayer player);

    /// <summary>Whoever reads a wrong value out of the content need not mind: the message is dropped.</summary>
    public abstract void Hear(GamePlayer player, string name, JObject content);

    /// <param name="free">At least one.</param>
    public virtual GameGuest Choose(IReadOnlyList<GameGuest> free) => free[Room.Random.Next(free.Count)];
}
