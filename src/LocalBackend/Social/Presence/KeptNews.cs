using LocalBackend.Account;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>
/// News that a player hears at his next sign-in if he is away. An answer to what he has asked for waits until he has read it, since he may end the game before.
/// Other news is kept until a ping proves that it has arrived, because a line that has died unnoticed may have swallowed it.
/// </summary>
internal static class KeptNews
{
    /// <summary>Whether the client's next ping is enough to forget it.</summary>
    public static bool NeedsOnlyToArrive(string eventName) => eventName
        is PresenceNews.CommentCreated or PresenceNews.StateRestored or PresenceNews.TransactionComplete or PresenceNews.InvitedToRoom;

    public static void Tell(Backend backend, string profileId, string run)
    {
        RecoveryNews.TellMissed(backend, profileId);
        GrantedWishes.TellMissed(backend, profileId);
        CommentNews.TellMissed(backend, profileId);
        ParentalConsent.TellMissed(backend, profileId);
        backend.Invitations.Repeat(profileId, run);
        Deliveries.TellMissed(backend, profileId);
    }

    /// <summary>Forgets what has arrived.</summary>
    public static void ForgetArrived(Backend backend, string profileId, string run)
    {
        backend.Invitations.NoteArrival(profileId, run);
        backend.Database.Run(db =>
        {
            db.Execute($"delete from untold_comments where profile_id = {profileId}");
            db.Execute($"delete from untold_recoveries where profile_id = {profileId}");
            db.Execute($"update orders set untold = 0 where profile_id = {profileId} and untold > 0");
        });
    }

    /// <param name="news">What the player has read, as he was told it.</param>
    public static void ForgetRead(Backend backend, string profileId, JObject news)
    {
        if (news["eventName"].AsText() == PresenceNews.WishGranted)
            GrantedWishes.Forget(backend, profileId, news);
        else if (news["eventName"].AsText() == PresenceNews.AcceptedTermsAndConditions)
            ParentalConsent.ForgetAnswer(backend, profileId, news);
    }
}
