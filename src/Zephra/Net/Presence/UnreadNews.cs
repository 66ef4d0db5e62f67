namespace Zephra.Net;

/// <summary>News that the backend tells at each new connection until the player has read it.</summary>
public sealed class UnreadNews
{
    private readonly HashSet<object> unread = [];

    /// <summary>Whether news on a subject waits to be read.</summary>
    public bool Contains(object subject) => unread.Contains(subject);

    /// <summary>Forgets what the player need not read any more.</summary>
    public void Clear() => unread.Clear();

    /// <summary>Shows news unless it already waits to be read, and tells the backend when it has been read.</summary>
    /// <param name="news">The news as it has come.</param>
    /// <param name="subject">What tells it from other news; the same each time.</param>
    /// <param name="show">Ends when the player has read it or is gone.</param>
    /// <returns>Whether he has read it now.</returns>
    public async Task<bool> Tell(PresenceNotificationBasePayload news, object subject, Func<Task> show)
    {
        if (!unread.Add(subject))
            return false;

        var session = DataModels.Find<IPlayer>()!.CancellationToken;
        try
        {
            await show();
        }
        finally
        {
            unread.Remove(subject);
        }

        // Who has left before he has read it hears of it when he comes back.
        if (session.IsCancellationRequested)
            return false;

        PresenceConnection.Instance.ConfirmRead(news);
        return true;
    }
}
