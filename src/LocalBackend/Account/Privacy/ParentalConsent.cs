using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>A parent's answer to the question whether a child may write to others, and all that hangs on it.</summary>
internal static class ParentalConsent
{
    private const string AnswerKey = "AcceptanceType";

    /// <summary>Records a parent's consent. Returns false if the player decides for himself by now.</summary>
    /// <param name="backend">The backend.</param>
    /// <param name="change">The transaction.</param>
    /// <param name="login">The child's login.</param>
    /// <param name="address">The parent's e-mail address.</param>
    public static bool Give(Backend backend, IChange change, Login login, string address)
    {
        var state = LegalState.Of(change.Db, login, backend.Clock.Now);
        if (!state.IsChild)
            return false;

        var given = state with { AcceptedBy = TermsAcceptance.Parent, ParentWhoAgreed = address, Refused = null, IsWithdrawn = false };
        Settle(backend, change, login, given, state.IsWithdrawn ? "ParentAcceptanceAgain" : "ParentAcceptance");
        backend.Bonuses.Welcome(change, login);
        return true;
    }

    /// <summary>Records a parent's refusal, or takes back the consent. Returns false if the player decides for himself by now.</summary>
    public static bool Refuse(Backend backend, IChange change, Login login)
    {
        var state = LegalState.Of(change.Db, login, backend.Clock.Now);
        if (!state.IsChild)
            return false;

        if (state.AcceptedBy != TermsAcceptance.Nobody)
            Withdraw(backend, change, login, state with { Refused = backend.Clock.Now }, "ParentWithdrawal");
        else
            Settle(backend, change, login, state with { Refused = backend.Clock.Now }, "ParentRefusal");
        return true;
    }

    /// <summary>Ends the consent for a child that has taken its deleted account back, because its parents may have wanted the end.</summary>
    public static void EndWithDeletion(Backend backend, IChange change, Login login)
    {
        if (LegalState.Of(change.Db, login, backend.Clock.Now) is { IsChild: true, AcceptedBy: TermsAcceptance.Parent } state)
            Withdraw(backend, change, login, state, "AccountTakenBack");
    }

    /// <summary>Tells a player at the sign-in what the parents have said meanwhile.</summary>
    public static void TellMissed(Backend backend, string profileId)
    {
        if (backend.Database.Run(db => db.Text($"select answer from untold_answers where profile_id = {profileId}")) is { } answer)
            backend.Notifications.Send(profileId, PresenceNews.AcceptedTermsAndConditions, News(answer));
    }

    /// <summary>Forgets an answer that the child has read. If the parents have changed their mind since, the new one still waits.</summary>
    public static void ForgetAnswer(Backend backend, string profileId, JObject news) =>
        backend.Database.Run(db => db.Execute($"delete from untold_answers where profile_id = {profileId} and answer = {news[AnswerKey].AsText()}"));

    /// <summary>Ends a consent, which hides from others what the child has shown.</summary>
    private static void Withdraw(Backend backend, IChange change, Login login, LegalState state, string answer)
    {
        Settle(backend, change, login, state with { AcceptedBy = TermsAcceptance.Nobody, IsWithdrawn = true }, answer);
        Logins.ProfileIds(change.Db, login.Id).ForEach(owner => CreationStore.ForgetAddressesOf(change.Db, owner));
    }

    private static void Settle(Backend backend, IChange change, Login login, LegalState answered, string answer)
    {
        (answered with { AskedParent = null, AskedUntil = null }).Save(change.Db, login.Id);
        foreach (var profileId in Logins.ProfileIds(change.Db, login.Id))
        {
            change.Db.Execute($"insert or replace into untold_answers values ({profileId}, {answer})");
            change.Notify(profileId, PresenceNews.AcceptedTermsAndConditions, News(answer));
        }
    }

    private static JObject News(string answer) => new() { [AnswerKey] = answer };
}
