using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>A parent's answer to the question whether a child may write to others, and all that hangs on it.</summary>
internal static class ParentalConsent
{
    /// <summary>Records a parent's consent. Returns false if the player decides for himself by now.</summary>
    /// <param name="backend">The backend.</param>
    /// <param name="change">The transaction.</param>
    /// <param name="login">The child's login.</param>
    /// <param name="address">The parent's e-mail address.</param>
    public static bool Give(Backend backend, IChange change, Login login, string address)
    {
        if (StateOf(backend, change, login) is not { } state)
            return false;

        Settle(change, login, state with { AcceptedBy = TermsAcceptance.Parent, ParentWhoAgreed = address, Refused = null }, "ParentAcceptance");
        backend.Bonuses.Welcome(change, login);
        return true;
    }

    /// <summary>Records a parent's refusal, or takes back the consent. Returns false if the player decides for himself by now.</summary>
    public static bool Refuse(Backend backend, IChange change, Login login)
    {
        if (StateOf(backend, change, login) is not { } state)
            return false;

        Settle(change, login, state with { AcceptedBy = TermsAcceptance.Nobody, Refused = backend.Clock.Now }, "ParentRefusal");
        return true;
    }

    /// <summary>The state of a child; null for a player who decides for himself.</summary>
    private static LegalState? StateOf(Backend backend, IChange change, Login login) =>
        LegalState.Of(change.Db, login, backend.Clock.Now) is { IsChild: true } state ? state : null;

    private static void Settle(IChange change, Login login, LegalState answered, string answer)
    {
        (answered with { AskedParent = null, AskedUntil = null }).Save(change.Db, login.Id);
        foreach (var profileId in Logins.ProfileIds(change.Db, login.Id))
            change.Notify(profileId, PresenceNews.AcceptedTermsAndConditions, new JObject { ["AcceptanceType"] = answer });
    }
}
