using LocalBackend.Net;

namespace LocalBackend.Account;

internal static class Registration
{
    /// <summary>Refuses guests, and children whose parents have not agreed: for what ties a player to others.</summary>
    public static void RequireRegistration(this Call call, DateTimeOffset now)
    {
        if (!LegalState.IsRegistered(call.Db, Logins.Find(call.Db, call.Player.LoginId)!, now))
            throw new Refusal(403, "registrationRequired");
    }
}
