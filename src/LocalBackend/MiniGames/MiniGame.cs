using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>
/// The rules of a game in one room. The room calls only one method at a time, so the rules need no locks. They use the database through
/// <see cref="GameRoom.Ask{T}"/>.
/// </summary>
internal abstract class MiniGame(GameRoom room)
{
    protected GameRoom Room => room;

    /// <summary>Whether residents may take free places at present.</summary>
    public abstract bool IsOpenToResidents { get; }

    /// <summary>Whether the game still has to reward players who have left. It goes on until then, though nobody is there.</summary>
    public virtual bool OwesSomebody => false;

    /// <summary>
    /// Tells the state of the game to a player who has joined. The player already has the list of players, and may have been here earlier.
    /// </summary>
    public abstract void Enter(GamePlayer player);

    /// <summary>Called after a player has left the room.</summary>
    public abstract void Leave(GamePlayer player);

    /// <summary>
    /// Handles a message from a player. If reading its content fails, the exception need not be caught: the room ignores the message.
    /// </summary>
    public abstract void Hear(GamePlayer player, string name, JObject content);

    /// <param name="free">The residents to choose from; there is at least one.</param>
    public virtual GameGuest Choose(IReadOnlyList<GameGuest> free) => free[Room.Random.Next(free.Count)];
}
