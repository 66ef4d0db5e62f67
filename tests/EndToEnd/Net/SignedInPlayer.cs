/*
 * Sets up a client with a backend of its own and signs a new guest in to it, for tests that need
 * real requests. The constructor works in a fixed order: address and services first, then
 * discovery, then the login settings, and only then sign-up and sign-in, whose requests read their
 * addresses from what was loaded before. The client's state lives in static holders such as
 * DataModels and Services, so all of it belongs to whichever player signed in last.
 */
using Engine;
using LocalBackend;
using Vyx2;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace EndToEnd.Net;

/// <summary>A backend of its own, and the client of a new guest who has signed in to it.</summary>
internal sealed class SignedInPlayer : IDisposable
{
    private const string Password = "secret";

    private readonly OwnBackend backend;
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());

    public SignedInPlayer(string name, BackendSettings? settings = null)
    {
        backend = new OwnBackend(settings);
        RunFrames();
        // Must be set before discovery loads, as that is the first request to the backend.
        BackendAddress.Value = Backend.Address;
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<ILogIt>(Log);
        injector.Register<IDeviceInfo, DeviceInfo>();
        injector.Register<ICacheProvider>(new CacheProvider(new TimeService()));

        // Requests tell it when their answers take long.
        _ = new EventBus();

        var discovery = new DiscoveryDataModel(new DiscoveryService());
        DataModels.Instance.Add(discovery);
        // Discovery and region supply the service addresses; SignUp reads one of them as soon as
        // it is constructed.
        Finish(discovery.LoadFromService(new LocalDiscoveryService()));
        Finish(discovery.LoadRegion(DiscoveryRegion.EU));
        // Fetches the OpenID settings, from which SignIn takes its token endpoint.
        Assert.True(Finish(Services.LoginService.Initialize().TrySend(CancellationToken.None)));

        ProfileId = SignUpAnother(name);
        Become(name, ProfileId);
    }

    public LocalBackendServer Backend => backend.Server;

    public string ProfileId { get; }

    public ErrorLog Log { get; } = new();

    public UserSession Session => DataModels.Get<UserSession>();

    /// <summary>Another player of the same backend; gives the id of his profile.</summary>
    public string SignUpAnother(string name) => Finish(new SignUp(name, Password).TrySend(CancellationToken.None))!;

    /// <summary>Goes on as another player who has signed up.</summary>
    public void Become(string name, string profileId)
    {
        // Drops the relationships of the previous player before the session changes hands.
        Managers.RelationshipManager.Reset();
        // The login name is the region and the name, as in "GB|Anna", and has to fit the country
        // code used at sign-up. The token is set before the profile, so the session already speaks
        // for the new player.
        Session.Token = Finish(new SignIn("GB|" + name, Password).TrySend(CancellationToken.None));
        Session.SetProfile(ProfileManager.Instance.GetOrCreateProfile(profileId));
    }

    public void Dispose()
    {
        // The client ends first, while the server it talks to is still there.
        runtime.Dispose();
        backend.Dispose();
    }

    private sealed class SignUp : ServiceEdgeRequest<string>
    {
        public SignUp(string name, string password)
            : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: false)
        {
            var environment = GameConfig.Instance.EnvironmentConfig;
            // The checksum joins game id, region, password, name and guest flag without
            // separators, for example the id followed by "GBsecretAnnatrue". Order and values must
            // agree with the variables sent beside it, so a change to the region or the guest flag
            // has to be made in both places.
            GraphQLQuery = new GraphQLQuery
            {
                Query = "mutation create($checksum: String!, $loginName: String!, $password: String!, $gameId: String!, $isGuest: Boolean!, $countryCode: Region!) " +
                    "{ createLoginProfile { loginProfile { profileId } error } }",
                Variables = new
                {
                    checksum = CalcHMACSHA256Hash.HmacSha256Digest($"{environment.GameId}GB{password}{name}true", environment.UserCreationSalt!),
                    loginName = name,
                    password,
                    gameId = environment.GameId,
                    isGuest = true,
                    countryCode = "GB",
                },
            };
        }

        protected override string GetSuccessValue(HttpResponseData response)
        {
            var result = GetResultDataDictionary(response).GetDict("createLoginProfile");
            // A refused sign-up can come as a successful response with an error inside, so a
            // missing id is turned into an exception that carries the error's text.
            return result.GetDict("loginProfile").GetString("profileId") ?? throw new ServiceException("No sign-up: " + result.GetString("error"));
        }
    }

    private sealed class SignIn : ServiceBaseRequest<TokenInfo>
    {
        /// <summary>
        /// Asks for no authorization, because this request is what fetches the token.
        /// </summary>
        public SignIn(string loginName, string password)
            : base(Services.LoginService.OpenIdConfig.TokenEndpoint, needsAuthorization: false)
        {
            var environment = GameConfig.Instance.EnvironmentConfig;
            Request.Url = BaseUrl!;
            Request.Verb = "POST";
            Request.AddParameter("client_id", environment.ClientId);
            Request.AddParameter("client_secret", environment.ClientSecret);
            // The OAuth password grant: client id and secret stand for the game, username and
            // password for the player.
            Request.AddParameter("grant_type", "password");
            Request.AddParameter("username", loginName);
            Request.AddParameter("password", password);
        }

        protected override TokenInfo? GetSuccessValue(HttpResponseData response) => TokenInfo.Parse(((HttpResponseDataText)response).Text!);
    }
}
