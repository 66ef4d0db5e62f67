namespace Zephra.UI;

/// <summary>Lets all that the player has not asked for come one at a time, and only when he has nothing else before his eyes.</summary>
public interface INotices
{
    /// <summary>Waits for a turn. What a change of scene takes away waits anew; a logout ends all.</summary>
    /// <param name="kind">Says what comes first.</param>
    /// <param name="isWanted">Asked each time that its turn comes; fetches all that it shows.</param>
    /// <param name="show">Opens it at once, and ends when the player is done with it. Its token says that the scene is left.</param>
    /// <param name="order">Within the kind; of equal ones the oldest comes first.</param>
    /// <returns>Whether it was shown.</returns>
    Task<bool> Show(NoticeKind kind, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, int order = 0);
}
