using LocalBackend.Net;

namespace LocalBackend.Account;

internal static class Registration
{
    /// <summary>
    /// Refuses a request by a guest, or by a child whose parent has not agreed. Used for everything that connects a player with others.
    /// </summary>
    public static void RequireRegistration(this Call call, DateTimeOffset now)
    {
        if (!LegalState.IsRegistered(call.Db, Logins.Find(call.Db, call.Player.LoginId)!, now))
            throw new Refusal(403, "registrationRequired");
    }
}
