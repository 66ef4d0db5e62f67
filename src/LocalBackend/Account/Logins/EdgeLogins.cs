/*
 * Answers the GraphQL operations that create, change and delete a login together with its profile.
 * Create works without a session but demands a checksum over its input, while Update and Delete
 * first prove through OwnLogin and OwnProfile that the ids sent belong to the signed-in player.
 * Ordinary problems return as an error word inside a normal answer built by Failed; a foreign id
 * or a session that is not fresh throws a Refusal instead. Work that reaches beyond the database,
 * such as notifications, is handed to OnceStored.
 */
using System.Security.Cryptography;
using System.Text;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Makes accounts, turns guests into registered players and closes accounts.</summary>
internal sealed class EdgeLogins(Backend backend, NameRules names, Wallets wallets) : IService
{
    private const int LongestPassword = 128;
    /// <summary>
    /// Counted per profile, and only when the name really changes.
    /// </summary>
    private const int NewNamesAMonth = 3;

    public string Id => "edgelogins";

    /// <summary>
    /// Both creating operations run the same handler and answer under the key createLoginProfile.
    /// </summary>
    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("create", Access.Anyone, Create)
        .Add("CreateLoginAndProfile", Access.Anyone, Create)
        .Add("UpdateLogin", Access.Player, Update)
        .Add("DeleteLoginProfile", Access.Player, Delete));

    private JObject Create(GraphQlCall call)
    {
        var (name, password, region, isGuest) = (call.Text("loginName"), call.Text("password"), call.Text("countryCode"), call.Flag("isGuest"));
        var db = call.Http.Db;

        // The first problem found is the one reported, so a taken name hides a bad password. The
        // allowance comes last because asking for it uses it up, which a request refused for
        // another reason must not do.
        var problem =
            !HoldsChecksum(call, region, password, name, isGuest) ? "invalidChecksum"
            : !Cultures.IsOffered(region) ? "invalidRegion"
            : ProblemOf(call, region, name, ownLoginId: "") ?? ProblemOf(password)
                ?? (MayMakeAccount(call.Http, isGuest) ? null : "tooManyAccounts");
        if (problem is not null)
            return Failed("createLoginProfile", problem);

        var now = backend.Clock.Now;
        // Region "de" and name "Max" are stored as "DE|Max", which Login.Region and Login.Name
        // split again.
        var login = Logins.Create(db, Logins.FullName(region, name), Passwords.Hash(call.Http, password), isGuest, now);
        var profile = Profiles.Create(db, login.Id, name, Cultures.OfRegion(region), now);
        wallets.Welcome(db, profile.Id);
        call.Http.OnceStored(() => backend.Residents.SettleIn(region));
        return Succeeded("createLoginProfile", login, profile);
    }

    private JObject Update(GraphQlCall call)
    {
        var db = call.Http.Db;
        var login = OwnLogin(call);
        var profile = OwnProfile(call);
        // Without a name in the call the present one stays, and the name checks and the monthly
        // count below are skipped.
        var name = call.TextOrNull("name") ?? profile.Name;
        var newPassword = call.Text("newPassword");
        var now = backend.Clock.Now;

        // Wrong passwords typed here count against this session's own name, so strangers who guess
        // elsewhere do not close the login for it.
        var guesser = Guesser.WhoIsSignedIn(call.Http.Player.Session);
        // A closed login is refused before the allowance is touched and before a slow password
        // comparison starts.
        if (SignInAttempts.ClosedFor(db, login, guesser, now) > TimeSpan.Zero || !backend.Allowances.TryTake(call.Http, login.Id, Deed.SignIn))
            return Failed("updateLoginProfile", "tooManyAttempts");
        if (!Passwords.Matches(call.Http, guesser, call.Text("currentPassword"), login.PasswordHash))
        {
            // Raises two counts: the session's own and the one shared by everybody who guesses at
            // this login.
            SignInAttempts.CountFailure(db, login, guesser, now);
            return Failed("updateLoginProfile", "wrongPassword");
        }

        // Clears the shared count as well as the session's own, which also ends a closure for all
        // strangers.
        SignInAttempts.Forget(db, login, guesser);

        // New names are counted last, so that only those count which the player gets.
        var problem = name == profile.Name
            ? ProblemOf(newPassword)
            : ProblemOf(call, login.Region, name, login.Id) ?? (MayRename(call, login, profile.Id) ? null : "nameNotAllowed") ?? ProblemOf(newPassword)
                ?? (Period.Month(now).Take(db, profile.Id, "New name", NewNamesAMonth) ? null : "nameNotAllowed");
        if (problem is not null)
            return Failed("updateLoginProfile", problem);

        // A registered player never becomes a guest again.
        var updated = login with
        {
            LoginName = Logins.FullName(login.Region, name),
            PasswordHash = Passwords.Hash(call.Http, newPassword),
            IsGuest = login.IsGuest && call.Flag("isGuest"),
        };
        Logins.Update(db, updated);
        // Sending the current password again as the new one leaves the other sessions open. After
        // a real change only the session that made it survives.
        if (newPassword != call.Text("currentPassword"))
            RefreshTokens.RevokeOthers(db, login.Id, call.Http.Player.Session);
        Profiles.Rename(db, profile.Id, name, now);
        if (name != profile.Name)
        {
            // Read now, while the request still has its transaction, since the callback runs later
            // and uses only the finished list.
            var acquaintances = Friendships.AcquaintancesOf(db, profile.Id);
            call.Http.OnceStored(() => backend.Notifications.Change(profile.Id, acquaintances));
        }

        PermissionNews.Send(call.Http, login, updated, now);
        backend.Bonuses.Welcome(call.Http, updated);
        return Succeeded("updateLoginProfile", updated, profile with { Name = name });
    }

    private JObject Delete(GraphQlCall call)
    {
        var login = OwnLogin(call);
        var profile = OwnProfile(call);
        // A registered player needs a fresh session to delete the account; a guest does not.
        if (!login.IsGuest && !RefreshTokens.IsFresh(call.Http.Db, call.Http.Player.Session, backend.Clock.Now))
            throw new Refusal(403, "passwordRequired");

        Subscriptions.End(call.Http, profile.Id);
        // Only a guest can be removed at once. For a registered player the flag has no effect: the
        // login is closed and stays restorable for the grace period.
        if (login.IsGuest && call.Flag("isForGood"))
            Logins.Remove(call.Http.Db, login.Id);
        else
            DeletedLogins.Close(call.Http.Db, login.Id, backend.Clock.Now);
        call.Http.OnceStored(() => backend.Notifications.TakeLeave(profile.Id));
        return new JObject { ["deleteLoginProfile"] = true };
    }

    private bool HoldsChecksum(GraphQlCall call, string region, string password, string name, bool isGuest)
    {
        // The order of the parts is fixed and nothing separates them: game "g1", region "DE",
        // password "pw", name "Max" and a guest give "g1DEpwMaxtrue". Changing order or spelling
        // here makes the checksums of existing clients fail.
        var signed = $"{call.Text("gameId")}{region}{password}{name}{(isGuest ? "true" : "false")}";
        var expected = HMACSHA256.HashData(Encoding.UTF8.GetBytes(backend.Settings.UserCreationSalt), Encoding.UTF8.GetBytes(signed));
        return call.Text("gameId") == backend.Settings.GameId && SafeText.Equal(Convert.ToHexStringLower(expected), call.TextOrNull("checksum"));
    }

    /// <summary>A new guest has a new name, which all others read. So only a few guests of a group can be made on each machine.</summary>
    private bool MayMakeAccount(Call call, bool isGuest)
    {
        var isLimited = isGuest && backend.Settings is { IsForGroup: true, IsForDevelopment: false };
        // The sender's allowance is taken first, so a guest who then fails the machine's limit has
        // still used one of the sender's.
        return backend.Allowances.TryTake(call, call.Sender, Deed.MakeAccount)
            && !(isLimited && call.Header("Machine") is { } machine && !backend.Allowances.TryTake(call, RandomToken.Hash(machine), Deed.BeNewGuest));
    }

    /// <summary>
    /// Null means that the name is fine, which lets callers chain further checks with the ??
    /// operator.
    /// </summary>
    private string? ProblemOf(GraphQlCall call, string region, string name, string ownLoginId) =>
        !names.Allows(name) ? "nameNotAllowed"
        : !names.IsFree(call.Http.Db, region, name, ownLoginId) ? "nameTaken"
        : null;

    /// <summary>Everybody nearby reads a new name, so a player who may not write to others can choose one only while registering.</summary>
    private bool MayRename(GraphQlCall call, Login login, string profileId) =>
        (login.IsGuest && !call.Flag("isGuest")) || Reach.OfWords(call.Http.Db, profileId, backend.Clock.Now) == Obstacle.None;

    /// <summary>
    /// Accepts 1 to 128 characters; 129 are too many.
    /// </summary>
    private static string? ProblemOf(string password) =>
        password.Length is 0 or > LongestPassword ? "invalidPassword" : null;

    private static Login OwnLogin(GraphQlCall call) => call.Text("loginId") == call.Http.Player.LoginId
        ? Logins.Find(call.Http.Db, call.Http.Player.LoginId)!
        : throw new Refusal(403, "forbidden");

    /// <summary>
    /// A login's profile is chosen by the id in the call, so its owner is compared after loading.
    /// </summary>
    private static Profile OwnProfile(GraphQlCall call) =>
        Profiles.Get(call.Http.Db, call.Text("profileId")) is var profile && profile.LoginId == call.Http.Player.LoginId
            ? profile
            : throw new Refusal(403, "forbidden");

    /// <summary>
    /// Depending on the settings, loginName is the full "DE|Max" or only the profile's name "Max".
    /// </summary>
    private JObject Succeeded(string mutation, Login login, Profile profile) => new()
    {
        [mutation] = new JObject
        {
            ["success"] = true,
            ["loginProfile"] = new JObject
            {
                ["loginId"] = login.Id,
                ["loginName"] = backend.Settings.KnowsAdditions ? login.LoginName : profile.Name,
                ["profileId"] = profile.Id,
                ["profileName"] = profile.Name,
                ["isGuest"] = login.IsGuest,
            },
            ["error"] = null,
        },
    };

    /// <summary>
    /// Has the same three keys as a success, so a client can read either answer alike.
    /// </summary>
    private static JObject Failed(string mutation, string problem) => new()
    {
        [mutation] = new JObject { ["success"] = false, ["loginProfile"] = null, ["error"] = problem },
    };
}
