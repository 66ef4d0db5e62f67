/*
 * Lets a player give a year and month of birth, ask a parent for consent or accept the terms, and
 * reports the resulting legal state and permissions. The state is worked out from the database,
 * the login and the clock on each call. All four mutations run through Change, which hands the
 * current state to a step such as SetYear and then saves and announces what that returns. The
 * steps build changed copies, so the state from before stays available for comparison.
 */
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Answers persisted queries: the legal steps to a full account, what it permits, cards of creations, and greetings.</summary>
internal sealed class FederationGateway(Backend backend, CreationQueries creations, Mails mails, Greetings greetings) : IService
{
    /// <summary>
    /// Counted in years back from the current one: in the year 2000, 1880 is still accepted and
    /// 1879 is refused.
    /// </summary>
    private const int OldestAge = 120;

    public string Id => "federationgateway";

    /// <summary>
    /// The creations and greetings add their operations to the same set first, so a single GraphQl
    /// registration covers them all.
    /// </summary>
    public void Map(Routes routes) => routes.GraphQl(creations.AddPersistedTo(greetings.AddTo(new Operations(backend.Settings)))
        .Add("GetPrivacyState", Access.Player, PrivacyState)
        .Add("GetProfileDetails", Access.Player, ProfileDetails)
        .Add("PrivacyUpdateYearOfBirth", Access.Player, call => Change(call, "saveYearOfBirth", SetYear))
        .Add("PrivacyUpdateMonthOfBirth", Access.Player, call => Change(call, "saveMonthOfBirth", SetMonth))
        .Add("PrivacySubmitParentEmail", Access.Player, call => Change(call, "submitParentEmail", AskParent))
        .Add("PrivacyAcceptTermsAndConditions", Access.Player, call => Change(call, "acceptTermsAndConditions", AcceptTerms)));

    private static JObject ProfileDetails(GraphQlCall call) => new()
    {
        ["profiles"] = new JObject { ["me"] = new JObject { ["email"] = Logins.EmailOf(call.Http.Db, call.Http.Player.LoginId) } },
    };

    /// <summary>
    /// The state is worked out once and used for both parts, so the legal state and the permissions
    /// in one answer describe the same moment.
    /// </summary>
    private JObject PrivacyState(GraphQlCall call)
    {
        var login = Logins.Find(call.Http.Db, call.Http.Player.LoginId)!;
        var state = LegalState.Of(call.Http.Db, login, backend.Clock.Now);
        return new JObject
        {
            ["profiles"] = new JObject
            {
                ["me"] = new JObject
                {
                    ["legalState"] = Write(login, state),
                    ["permissions"] = new JArray(Permissions.Of(login, state).Select(permission =>
                        new JObject { ["name"] = permission.Name, ["value"] = permission.Value })),
                },
            },
        };
    }

    /// <summary>
    /// The step returns the new state, the same state if there is nothing to alter, or null to
    /// refuse. A refusal saves nothing and is reported as a normal answer with success set to
    /// false.
    /// </summary>
    private JObject Change(GraphQlCall call, string mutation, Func<GraphQlCall, LegalState, LegalState?> change)
    {
        var login = Logins.Find(call.Http.Db, call.Http.Player.LoginId)!;
        var before = LegalState.Of(call.Http.Db, login, backend.Clock.Now);
        if (change(call, before) is not { } after)
            return Answer(mutation, new JObject
            {
                ["success"] = false,
                ["data"] = null,
                ["error"] = new JObject { ["reason"] = "notAccepted", ["message"] = $"This is not possible at the step {before.NextStep}." },
            });

        // An accepted call that altered nothing also gets here, so saving, news and the welcome
        // call run again for an unchanged state.
        after.Save(call.Http.Db, login.Id);
        PermissionNews.Send(call.Http, login, before, after);
        backend.Bonuses.Welcome(call.Http, login);
        return Answer(mutation, new JObject { ["success"] = true, ["data"] = Write(login, after), ["error"] = null });
    }

    /// <summary>
    /// Takes another year only if it makes the player younger, and only until the terms are accepted: somebody else may have given the first one. An earlier
    /// year changes nothing. Otherwise a child could try years until one of them opens the chat.
    /// </summary>
    private LegalState? SetYear(GraphQlCall call, LegalState state)
    {
        var year = call.Number("yob");
        // Once a year is stored, a further one is refused outright unless the settings know
        // additions.
        if (year > backend.Clock.Now.Year || year < backend.Clock.Now.Year - OldestAge || (state.YearOfBirth is not null && !backend.Settings.KnowsAdditions))
            return null;

        // With 2010 stored, 2008 returns the state as it is and still counts as a success, while
        // 2012 replaces the year. The month is cleared along with it, because SetMonth would
        // otherwise refuse a different month for the new year.
        return state.YearOfBirth >= year || state.AcceptedBy != TermsAcceptance.Nobody ? state : state with { YearOfBirth = year, MonthOfBirth = null };
    }

    private static LegalState? SetMonth(GraphQlCall call, LegalState state)
    {
        var month = call.Number("mob");
        // Needs a year first and then takes one month only. With 5 stored, sending 5 again
        // succeeds and 6 is refused.
        return month is >= 1 and <= 12 && state.YearOfBirth is not null && (state.MonthOfBirth ?? month) == month ? state with { MonthOfBirth = month } : null;
    }

    private LegalState? AskParent(GraphQlCall call, LegalState state)
    {
        // A child that only asks for the mail again sends no address, so the last one is used.
        var address = call.Text("parentEmail") is { Length: > 0 } given ? given : state.AskedParent ?? "";
        // Only a player whose year is known, who is not of age and whose process is still open can
        // ask a parent.
        if (state is not { YearOfBirth: not null, IsOverage: false, IsCompleted: false } || !EmailAddress.IsPlausible(address))
            return null;

        // The mail and the stored state get the same end time, so they agree on how long the
        // request lasts.
        var until = backend.Clock.Now + MailLink.LifeOf(LinkKind.ParentalConsent);
        mails.AskParent(call.Http, Logins.Find(call.Http.Db, call.Http.Player.LoginId)!, address, until);
        return state with { AskedParent = address, AskedUntil = until };
    }

    /// <summary>
    /// A player who is not of age gets null here and thus a refusal. Accepting also drops the
    /// parent's address and lifts an earlier withdrawal.
    /// </summary>
    private static LegalState? AcceptTerms(GraphQlCall call, LegalState state) =>
        state.IsOverage ? state with { AcceptedBy = TermsAcceptance.Player, AskedParent = null, IsWithdrawn = false } : null;

    /// <summary>
    /// The parent's address is written only while an answer is awaited. Afterwards it is null here,
    /// though AskParent can still reuse the stored one.
    /// </summary>
    private static JObject Write(Login login, LegalState state) => new()
    {
        ["loginId"] = login.Id,
        ["isOverage"] = state.IsOverage,
        ["legalProcessState"] = state.NextStep,
        ["yearOfBirth"] = state.YearOfBirth,
        ["parentsAddress"] = state.WaitsUntil is null ? null : state.AskedParent,
        ["parentsAskedUntil"] = state.WaitsUntil?.UtcDateTime,
        ["parentsRefusedUntil"] = state.RefusedUntil?.UtcDateTime,
        ["legalPolicy"] = new JObject { ["minAge"] = state.Policy.MinimumAge, ["scheme"] = state.Policy.Scheme },
    };

    private static JObject Answer(string mutation, JObject result) => new() { ["privacy"] = new JObject { [mutation] = result } };
}
