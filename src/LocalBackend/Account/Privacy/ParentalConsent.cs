using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

internal static class ParentalConsent
{
    /// <summary>
    /// Records a parent's consent. Returns false if no parent was asked, or if the player has come of age and accepted the terms alone.
    /// </summary>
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

    /// <summary>Records a parent's refusal, after which the child can ask again. Returns false if no answer is awaited.</summary>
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
