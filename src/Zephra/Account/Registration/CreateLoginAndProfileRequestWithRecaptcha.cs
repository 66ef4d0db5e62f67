using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Makes a new player and puts him into the session. Fails with the service's reason.</summary>
public sealed class CreateLoginAndProfileRequestWithRecaptcha : ServiceEdgeRequest<(Login? Login, Profile? Profile)>
{
    private const string Mutation =
        "mutation create ($loginName: String!, $password: String!, $gameId: String!, $isGuest: Boolean!, $countryCode: Region!, $checksum: String!, $recaptchaV3Token: String " +
        "){createLoginProfile(input: { name: $loginName, password: $password, gameId: $gameId, region: $countryCode, isGuest: $isGuest }, verify: {checksum: $checksum, recaptchaV3Token: $recaptchaV3Token " +
        "} ) {success,loginProfile {loginId,loginName,profileId,profileName,isGuest},error}}";

    private readonly string culture;

    public CreateLoginAndProfileRequestWithRecaptcha(string loginName, bool isGuest, string newPassword, string culture, string captchaToken)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: false)
    {
        this.culture = culture;
        Login = new Login { LoginName = LoginBase.JoinRegionAndName(culture, loginName), Password = newPassword, IsGuest = isGuest };
        var environment = GameConfig.Instance.EnvironmentConfig;
        var country = culture[(culture.IndexOf('-') + 1)..];
        var signed = environment.GameId + country + newPassword + loginName + (isGuest ? "true" : "false");
        GraphQLQuery = new GraphQLQuery
        {
            Query = Mutation,
            Variables = new Dictionary<string, object?>
            {
                ["checksum"] = CalcHMACSHA256Hash.HmacSha256Digest(signed, environment.UserCreationSalt!),
                ["loginName"] = loginName,
                ["password"] = newPassword,
                ["gameId"] = environment.GameId,
                ["isGuest"] = isGuest,
                ["countryCode"] = country,
                ["recaptchaV3Token"] = captchaToken,
            },
        };
    }

    /// <summary>What the player can sign in with once he is made.</summary>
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

        var session = DataModels.Get<UserSession>();
        var login = session.SetOrUpdateLogin(created)!;
        login.Password = Login.Password;
        created["culture"] = culture;
        var profile = ProfileServiceDataConverter.ParseEntry(created);
        profile?.SetInitialized(false);
        session.SetProfile(profile);
        session.Save();
        return (login, profile);
    }
}
