namespace Zephra.UI;

/// <summary>Queues notices that the player has not asked for: they appear one at a time, while he is not busy with anything else.</summary>
public interface INotices
{
    /// <summary>Queues a notice. If a change of scene closes it, it waits for another turn; a logout ends the wait.</summary>
    /// <param name="kind">Determines the priority.</param>
    /// <param name="isWanted">Called each time the notice's turn comes: loads its content and says whether to show it.</param>
    /// <param name="show">Opens the notice at once and ends when the player is done with it. The token is cancelled when the scene is left.</param>
    /// <param name="order">The order within the kind, lowest first; of equal ones the oldest comes first.</param>
    /// <returns>Whether it was shown.</returns>
    Task<bool> Show(NoticeKind kind, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, int order = 0);
}
