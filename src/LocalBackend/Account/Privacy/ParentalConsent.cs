using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

internal static class ParentalConsent
{
    /// <summary>False where no parent was asked, or the player has meanwhile come of age and accepted the terms himself.</summary>
    /// <param name="notify">Takes a profile's id, the name of an event and its payload.</param>
    public static bool Give(Transaction db, Login login, DateTimeOffset now, Action<string, string, JObject> notify)
    {
        var state = LegalState.Of(db, login, now);
        if (state is { ParentEmail: null } or { AcceptedBy: TermsAcceptance.Player })
            return false;

        (state with { AcceptedBy = TermsAcceptance.Parent }).Save(db, login.Id);
        foreach (var profileId in Logins.ProfileIds(db, login.Id))
            notify(profileId, "acceptedTermsAndConditionsEvent", new JObject { ["AcceptanceType"] = "ParentAcceptance" });
        return true;
    }
}
