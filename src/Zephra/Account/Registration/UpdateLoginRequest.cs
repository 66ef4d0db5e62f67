/*
 * Sends a GraphQL mutation that changes a login's name and password, then brings the session in
 * line with it. The constructor keeps the new values because they are needed again once the answer
 * is there: GetSuccessValue writes them into the session and saves it. HasArrived serves the case
 * without an answer and tests the new values by signing in.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Changes a login's name and password, both at the service and in the session.</summary>
public sealed class UpdateLoginRequest : ServiceEdgeRequest<UpdateLoginResponse>
{
    /// <summary>
    /// GetSuccessValue looks up the selected fields by these names, so both have to change
    /// together.
    /// </summary>
    private const string Mutation =
        "mutation UpdateLogin($loginId: String!, $profileId: String!, $gameId: String!, $name: String, $currentPassword: String!, $newPassword: String!, $isGuest: Boolean)" +
        "{updateLoginProfile(input: { loginId: $loginId, profileId: $profileId, gameId: $gameId, name: $name, passwords: { currentPassword: $currentPassword, newPassword: $newPassword}, isGuest: $isGuest}) " +
        "{success,loginProfile {loginId,loginName,profileId,profileName,isGuest},error}}";

    private readonly string loginName;
    private readonly string? storedPassword;
    private readonly string? storedProfileName;

    public UpdateLoginRequest(string? loginId, string? profileId, string? name, bool isGuest, string? currentPassword, string? newPassword)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: true)
    {
        // The answer may lack the region, without which the player can't sign in.
        loginName = LoginBase.JoinRegionAndName(LoginBase.GetRegion(DataModels.Get<UserSession>().Login?.LoginName), name);
        (storedPassword, storedProfileName) = (newPassword, name);
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId;
        // The member names of the anonymous object become the JSON keys and must match the
        // mutation's variables, such as loginId for $loginId.
        GraphQLQuery = new GraphQLQuery { Query = Mutation, Variables = JsonConvert.SerializeObject(new { loginId, profileId, gameId, name, currentPassword, newPassword, isGuest }) };
    }

    /// <summary>
    /// Tries the new name and password if there was no answer and the request may not be repeated. If they open the account, it has been updated.
    /// </summary>
    public async Task<bool> HasArrived(CancellationToken ct)
    {
        // The sign-in is tried only if HasToBeLookedFor is true. An answer without token
        // information counts as not updated.
        if (!HasToBeLookedFor || await Services.LoginService.Login(loginName, storedPassword!).TrySend(ct) is not { TokenInfo: not null })
            return false;

        var session = DataModels.Get<UserSession>();
        session.Profile?.SetName(storedProfileName);
        session.Save();
        return true;
    }

    protected override UpdateLoginResponse? GetSuccessValue(HttpResponseData response)
    {
        if (GetResultDataDictionary(response).GetValueOrDefault("updateLoginProfile") is not Dictionary<string, object?> result)
            return Missing("updateLoginProfile");
        // A false, missing or non-boolean value is a refusal: the response then has no login but
        // the service's reason. An answer of the wrong shape gives null instead.
        if (result.GetValueOrDefault("success") is not true)
            return new UpdateLoginResponse(null, result.GetString("error"));
        if (result.GetValueOrDefault("loginProfile") is not Dictionary<string, object?> updated)
            return Missing("loginProfile");

        var session = DataModels.Get<UserSession>();
        // The order matters: the service's fields go in first, then the next line overwrites the
        // name and the password, which the mutation doesn't return.
        var login = session.SetOrUpdateLogin(updated)!;
        (login.LoginName, login.Password) = (loginName, storedPassword);
        session.Profile?.SetName(storedProfileName);
        session.Save();
        return new UpdateLoginResponse(login);
    }

    protected override UpdateLoginResponse GetFailureValue(HttpResponseData httpResponse) => new(null, httpResponse.ErrorMessage);

    private static UpdateLoginResponse? Missing(string member)
    {
        Report.Error($"Update Login Response has no {member}.");
        return null;
    }
}
