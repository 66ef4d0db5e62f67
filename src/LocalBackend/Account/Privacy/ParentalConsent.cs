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
        foreach (var profileId in Logins.ProfileIds(change.Db, login.Id))
            change.Notify(profileId, "acceptedTermsAndConditionsEvent", new JObject { ["AcceptanceType"] = "ParentAcceptance" });
        backend.Bonuses.Welcome(change, login);
        return true;
    }
}
