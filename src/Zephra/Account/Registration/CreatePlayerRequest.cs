using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Creates a new player and stores him in the session. If the service refuses, its reason is the response's error message.</summary>
public abstract class CreatePlayerRequest : ServiceEdgeRequest<(Login? Login, Profile? Profile)>
{
    private readonly string culture;

    /// <param name="mutation">The mutation's text in three parts. The parameters of a captcha, if there is one, are inserted between them.</param>
    /// <param name="loginName">The name without its region; the region is the country in <paramref name="culture"/>.</param>
    /// <param name="isGuest">True for a player without a password of his own, who can register later.</param>
    /// <param name="newPassword">The password for the new login.</param>
    /// <param name="culture">Language and country, as in "en-GB".</param>
    /// <param name="captchaAnswer">The text that the player has read in the last captcha; empty if he was shown none.</param>
    /// <param name="captchaToken">Proves that he is not a bot; null if the mutation has no place for it.</param>
    private protected CreatePlayerRequest(string[] mutation, string loginName, bool isGuest, string newPassword, string culture, string captchaAnswer, string? captchaToken = null)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: false)
    {
        this.culture = culture;
        var variables = new Dictionary<string, object?>();
        Login = new Login { LoginName = LoginBase.JoinRegionAndName(culture, loginName), Password = newPassword, IsGuest = isGuest };
        var hasCaptcha = GetCaptchaRequest.CaptchaId is { Length: > 0 } && captchaAnswer != "";
        if (hasCaptcha)
            (variables["captchaId"], variables["captchaAnswer"]) = (GetCaptchaRequest.CaptchaId, captchaAnswer);

        var environment = GameConfig.Instance.EnvironmentConfig;
        var country = culture[(culture.IndexOf('-') + 1)..];
        var signed = environment.GameId + country + newPassword + loginName + (isGuest ? "true" : "false");
        Request.AddAddition("Machine", ServiceLocator.GetInstance<IDeviceInfo>().HardwareFingerprint);
        variables["checksum"] = CalcHMACSHA256Hash.HmacSha256Digest(signed, environment.UserCreationSalt!);
        variables["loginName"] = loginName;
        variables["password"] = newPassword;
        variables["gameId"] = environment.GameId;
        variables["isGuest"] = isGuest;
        variables["countryCode"] = country;
        variables.AddIfNotNull("recaptchaV3Token", captchaToken);
        GraphQLQuery = new GraphQLQuery
        {
            Query = string.Join("", mutation[0], hasCaptcha ? ", $captchaId: ID!, $captchaAnswer: String!" : "",
                mutation[1], hasCaptcha ? ", captchaId: $captchaId, captchaAnswer: $captchaAnswer" : "", mutation[2]),
            Variables = JsonText.Write(variables),
        };
    }

    /// <summary>The name and password with which the new player will sign in.</summary>
    public Login Login { get; }

    protected override (Login? Login, Profile? Profile) GetSuccessValue(HttpResponseData response)
    {
        var result = GetResultDataDictionary(response).GetValueOrDefault("createLoginProfile") as Dictionary<string, object?> ?? [];
        if (result.GetValueOrDefault("success") is not true || !result.TryGetDict("loginProfile", out var created))
        {
            response.ErrorMessage = result.GetString("error") ?? "";
            Report.Error("Failed to create user. Reason: " + response.ErrorMessage);
            Failed = true;
            return default;
        }

        // The answer may lack the region, without which the player can't sign in.
        var session = DataModels.Get<UserSession>();
        var (name, password) = (Login.LoginName, Login.Password);
        var login = session.SetOrUpdateLogin(created)!;
        (login.LoginName, login.Password) = (name, password);
        created["culture"] = culture;
        var profile = ProfileServiceDataConverter.ParseEntry(created);
        profile?.SetInitialized(false);
        session.SetProfile(profile);
        session.Save();
        return (login, profile);
    }
}
