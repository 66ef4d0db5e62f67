using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

internal static class ParentalConsent
{
    /// <summary>False where no parent was asked, or the player has meanwhile come of age and accepted the terms himself.</summary>
    public static bool Give(Backend backend, IChange change, Login login)
    {
        var state = LegalState.Of(change.Db, login, backend.Clock.Now);
        if (state is { ParentEmail: null } or { AcceptedBy: TermsAcceptance.Player })
            return false;

        (state with { AcceptedBy = TermsAcceptance.Parent }).Save(change.Db, login.Id);
        Tell(change, login, "ParentAcceptance");
        backend.Bonuses.Welcome(change, login);
        return true;
    }

    /// <summary>The child can ask again. False where nobody waits for an answer any more.</summary>
    public static bool Refuse(Backend backend, IChange change, Login login)
    {
        var state = LegalState.Of(change.Db, login, backend.Clock.Now);
        if (state.ParentEmail is null || state.IsCompleted)
            return false;

        (state with { ParentEmail = null }).Save(change.Db, login.Id);
        Tell(change, login, "ParentRefusal");
        return true;
    }

    private static void Tell(IChange change, Login login, string answer)
    {
        foreach (var profileId in Logins.ProfileIds(change.Db, login.Id))
            change.Notify(profileId, PresenceNews.AcceptedTermsAndConditions, new JObject { ["AcceptanceType"] = answer });
    }
}
