using LocalBackend.Account;
using LocalBackend.Creations;

namespace LocalBackend.Social;

/// <summary>
/// News that a player hears at his next sign-in if he is away. All of them are kept until a ping proves that they have arrived, because a line that has
/// died unnoticed may have swallowed them.
/// </summary>
internal static class KeptNews
{
    public static bool Contains(string eventName) => eventName is PresenceNews.AcceptedTermsAndConditions or PresenceNews.WishGranted or PresenceNews.CommentCreated or PresenceNews.StateRestored;

    public static void Tell(Backend backend, string profileId)
    {
        RecoveryNews.TellMissed(backend, profileId);
        GrantedWishes.TellMissed(backend, profileId);
        CommentNews.TellMissed(backend, profileId);
        ParentalConsent.TellMissed(backend, profileId);
    }

    /// <summary>Forgets what a player has heard.</summary>
    public static void Forget(Backend backend, string profileId) => backend.Database.Run(db =>
    {
        db.Execute($"delete from granted_wishes where profile_id = {profileId}");
        db.Execute($"delete from untold_comments where profile_id = {profileId}");
        db.Execute($"delete from untold_answers where profile_id = {profileId}");
        db.Execute($"delete from untold_recoveries where profile_id = {profileId}");
    });
}
