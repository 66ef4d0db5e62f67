/*
 * Plays a player against a running backend over HTTP. Connect reads the discovery document and
 * keeps the address of every service in it; Guest goes on to sign up and log in. A login is a
 * password grant, a look-up of the profile and a refresh grant that chooses this profile, and the
 * tokens kept on the way go with later calls as a bearer header. GraphQL queries are sent in their
 * agreed text, which is embedded in the backend's assembly and found by the query's name. Calls
 * return an Answer, whose status some of the helpers assert.
 */
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests;

/// <summary>A player's program: finds the services by discovery and speaks to them as the game does.</summary>
internal sealed class PlayerClient : IDisposable
{
    /// <summary>
    /// A lookup and not a dictionary, because two texts can share a name. TextOf takes the last
    /// that fits: without a filter variable it passes over texts that contain $filter.
    /// </summary>
    private static readonly ILookup<string, string> Agreed = ReadAgreed();

    private readonly HttpClient http = new();
    private readonly BackendSettings settings;
    private readonly Dictionary<string, string> services;

    /// <summary>
    /// Private because the addresses have to be fetched first, which a constructor cannot await;
    /// Connect is the way in.
    /// </summary>
    private PlayerClient(BackendSettings settings, Dictionary<string, string> services)
    {
        this.settings = settings;
        this.services = services;
    }

    /// <summary>
    /// Empty until LogIn has read it from the token's claims.
    /// </summary>
    public string LoginId { get; private set; } = "";

    public string ProfileId { get; private set; } = "";

    /// <summary>
    /// Tests may set this themselves; while it is empty, calls go out without an Authorization
    /// header.
    /// </summary>
    public string AccessToken { get; set; } = "";

    public string RefreshToken { get; private set; } = "";

    /// <summary>What tells his machine from others when he signs up, or in with a password.</summary>
    public string Machine { get; init; } = "";

    /// <summary>What his calls carry so that the backend knows a repetition.</summary>
    public string? Key { get; set; }

    /// <summary>
    /// Built anew at each use, so it is only useful after a login has set ProfileId.
    /// </summary>
    public string Game => $"/profiles/{ProfileId}/games/{settings.GameId}";

    public string AddressOf(string service) => services[service];

    public static Task<PlayerClient> Connect(LocalBackendServer server, string machine = "") => Connect(server.Address, server.Settings, machine);

    public static async Task<PlayerClient> Connect(string address, BackendSettings settings, string machine = "")
    {
        using var http = new HttpClient();
        var document = JObject.Parse(await http.GetStringAsync($"{address}/discovery/eu.json"));
        // ToDictionary throws if two services share an id. The machine's name travels twice: as a
        // header on all calls of this client, and inside acr_values in the password grant.
        var client = new PlayerClient(settings, document["Services"]!.ToDictionary(entry => (string)entry["Id"]!, entry => (string)entry["Endpoint"]!)) { Machine = machine };
        if (machine.Length > 0)
            client.http.DefaultRequestHeaders.Add("Machine", machine);
        return client;
    }

    /// <summary>Lets him call as if through a proxy.</summary>
    public void ComesFrom(string address) => http.DefaultRequestHeaders.Add("X-Forwarded-For", address);

    /// <summary>Lets him say what day he sees on his screen.</summary>
    public void Sees(string day) => http.DefaultRequestHeaders.Add("Town-Day", day);

    /// <summary>A new guest who is signed in.</summary>
    public static async Task<PlayerClient> Guest(LocalBackendServer server, string name, string region = "GB")
    {
        var client = await Connect(server);
        var answer = await client.SignUp(name, "secret", region: region);
        Assert.True((bool)answer["success"]!, answer.ToString());
        // Sign-up sends region and name apart, but the login name joins them, as in "GB|anna".
        await client.LogIn($"{region}|{name}", "secret");
        return client;
    }

    /// <summary>The same for one who may write to others and befriend them.</summary>
    public static async Task<PlayerClient> Registered(LocalBackendServer server, string name)
    {
        var client = await Guest(server, name);
        server.Control.AllowChat(client.ProfileId);
        return client;
    }

    /// <summary>
    /// Returns the backend's verdict without asserting success, so that refusals can be tested too;
    /// another salt gives a checksum made with the wrong key.
    /// </summary>
    public async Task<JToken> SignUp(string name, string password, string? salt = null, string region = "GB")
    {
        var game = settings.GameId;
        // An HMAC over the values joined without separators, so their order matters: for "anna"
        // with password "secret" the text is the game id followed by "GBsecretannatrue". The same
        // values are sent below and have to agree with it.
        var checksum = HMACSHA256.HashData(
            Encoding.UTF8.GetBytes(salt ?? settings.UserCreationSalt), Encoding.UTF8.GetBytes($"{game}{region}{password}{name}true"));
        var data = await Query("edgelogins", "mutation create ($loginName: String!) {createLoginProfile {success}}", new JObject
        {
            ["checksum"] = Convert.ToHexStringLower(checksum),
            ["loginName"] = name,
            ["password"] = password,
            ["gameId"] = game,
            ["isGuest"] = true,
            ["countryCode"] = region,
            ["recaptchaV3Token"] = "",
        });
        return data["createLoginProfile"]!;
    }

    /// <summary>
    /// Asserts the password grant, then leaves it to Use to choose the profile.
    /// </summary>
    public async Task LogIn(string loginName, string password)
    {
        var answer = await PasswordGrant(loginName, password);
        Assert.Equal(200, answer.Status);
        await Use(answer.Json);
    }

    /// <summary>
    /// Neither asserts nor keeps the tokens, so a test can look at a refusal. The acr_values are
    /// parted by spaces and name takeBack and machine only when they apply, as in "gameId:X
    /// takeBack:true machine:M".
    /// </summary>
    public Task<Answer> PasswordGrant(string loginName, string password, bool takesBack = false) => Token(new()
    {
        ["client_id"] = settings.ClientId,
        ["client_secret"] = settings.ClientSecret,
        ["grant_type"] = "password",
        ["scope"] = "openid zephra offline_access",
        ["username"] = loginName,
        ["password"] = password,
        ["acr_values"] = $"gameId:{settings.GameId}{(takesBack ? " takeBack:true" : "")}{(Machine.Length > 0 ? " machine:" + Machine : "")}",
    });

    /// <summary>
    /// Whatever is left null comes from this client's own state, so a test can falsify one value at
    /// a time. The client's id and secret go in a Basic header here, not in the form.
    /// </summary>
    public async Task<Answer> RefreshGrant(string? refreshToken = null, string? profileId = null, string? clientSecret = null)
    {
        var client = Convert.ToBase64String(Encoding.UTF8.GetBytes($"{settings.ClientId}:{clientSecret ?? settings.ClientSecret}"));
        var answer = await Token(new()
        {
            ["grant_type"] = "refresh_token",
            ["refresh_token"] = refreshToken ?? RefreshToken,
            ["acr_values"] = $"gameId:{settings.GameId} profileId:{profileId ?? ProfileId}",
        }, new AuthenticationHeaderValue("Basic", client));
        // Success replaces both tokens; after a refusal the old ones stay in use.
        if (answer.Status == 200)
            Remember(answer.Json);
        return answer;
    }

    public Task<Answer> Get(string service, string path) => Send(HttpMethod.Get, service, path);

    public Task<Answer> Post(string service, string path, JToken body) => Send(HttpMethod.Post, service, path, Json(body.ToString()));

    public Task<Answer> Put(string service, string path, JToken body) => Send(HttpMethod.Put, service, path, Json(body.ToString()));

    public static StringContent Json(string body) => new(body, Encoding.UTF8, "application/json");

    /// <summary>
    /// For queries that must succeed: asserts the status and unwraps data. To look at an error,
    /// call Ask instead.
    /// </summary>
    public async Task<JToken> Query(string service, string query, JObject variables)
    {
        var answer = await Ask(service, query, variables);
        Assert.Equal(200, answer.Status);
        return answer.Json["data"]!;
    }

    /// <summary>Sends a query with all that was agreed for it. The variables travel as text inside the body, as most of the game's queries send them.</summary>
    /// <param name="service">The service that answers.</param>
    /// <param name="query">The query's beginning, as in "query GetProfiles".</param>
    /// <param name="variables">The values of the variables that matter.</param>
    public Task<Answer> Ask(string service, string query, JObject variables) =>
        Post(service, "/graphql", new JObject { ["query"] = TextOf(query, variables), ["variables"] = variables.ToString() });

    /// <summary>The agreed text of a query. Where two have the same name, the variables tell which one is meant.</summary>
    public static string TextOf(string query, JObject? variables = null) =>
        Agreed[query.Split(' ', '(')[1]].Last(text => variables?["filter"] is not null || !text.Contains("$filter", StringComparison.Ordinal));

    /// <summary>
    /// Sends the id of a query in place of its text. Unlike in Ask, the variables are a JSON
    /// object, or an empty string when there are none.
    /// </summary>
    public async Task<JToken> Persisted(string id, JObject? variables = null)
    {
        var answer = await Post("federationgateway", "/graphql", new JObject { ["id"] = id, ["variables"] = variables ?? (JToken)"" });
        Assert.Equal(200, answer.Status);
        return answer.Json["data"]!;
    }

    public async Task<Answer> Send(HttpMethod method, string service, string path, HttpContent? body = null)
    {
        // Disposing the request disposes its content too, so a body cannot be sent a second time.
        using var request = new HttpRequestMessage(method, services[service] + path) { Content = body };
        // Token and key are read per request, so a change to either counts from the next call on.
        if (AccessToken.Length > 0)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", AccessToken);
        if (Key is not null)
            request.Headers.Add("Idempotency-Key", Key);
        return await Answer.Of(await http.SendAsync(request));
    }

    /// <summary>Sends a signed record to the store of creations.</summary>
    public Task<Answer> Upload(HttpMethod method, string path, byte[] body, string? signature = null)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/bson");
        // The signature is a "3" followed by the Base64 HMAC of exactly the bytes that are sent.
        // One given by the caller replaces all of it, the leading 3 included.
        content.Headers.Add("signature", signature ?? "3" + Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(settings.UgcSalt), body)));
        return Send(method, "profilegeneratedcontent", path, content);
    }

    public void Dispose() => http.Dispose();

    /// <summary>A password opens the login; the profile has to be chosen after it.</summary>
    private async Task Use(JToken tokens)
    {
        // The order matters: the look-up of profiles needs the first access token, and the refresh
        // needs the ProfileId found by it. The first profile listed is taken, and afterwards the
        // client holds the tokens of the refresh.
        Remember(tokens);
        var claims = Claims(AccessToken);
        LoginId = (string)claims["id"]!;
        var profiles = await Get("profileidentity", $"/v1/logins/{LoginId}/profiles?&pageSize=100&page=1");
        ProfileId = (string)profiles.Json[0]!["id"]!;
        Assert.Equal(200, (await RefreshGrant()).Status);
    }

    private void Remember(JToken tokens)
    {
        AccessToken = (string)tokens["access_token"]!;
        RefreshToken = (string)tokens["refresh_token"]!;
    }

    public static JObject Claims(string token)
    {
        // A token's payload is Base64 in the URL alphabet and without padding, so both are
        // restored before decoding. A length of 10 gives (10 + 3) / 4 * 4 = 12, hence two "=",
        // while 12 stays 12.
        var payload = token.Split('.')[1].Replace('-', '+').Replace('_', '/');
        return JObject.Parse(Encoding.UTF8.GetString(Convert.FromBase64String(payload.PadRight((payload.Length + 3) / 4 * 4, '='))));
    }

    private static ILookup<string, string> ReadAgreed()
    {
        using var file = new StreamReader(typeof(LocalBackendServer).Assembly.GetManifestResourceStream("Agreed.graphql")!);
        // Texts are parted by one blank line, with bare line feeds, and blocks that begin with #
        // are dropped. An empty block would make text[0] throw. The key is the second word, so
        // "query GetProfiles($ids" is filed under GetProfiles.
        return file.ReadToEnd().Replace(" @addition", "").Split("\n\n").Where(text => text[0] != '#').ToLookup(text => text.Split(' ', '(')[1]);
    }

    private async Task<Answer> Token(Dictionary<string, string> form, AuthenticationHeaderValue? client = null)
    {
        // Asks the login service for its token endpoint each time, as an OpenID client would,
        // instead of assuming a path.
        var configuration = await Answer.Of(await http.GetAsync(services["loginidentity"] + "/.well-known/openid-configuration"));
        using var request = new HttpRequestMessage(HttpMethod.Post, (string)configuration.Json["token_endpoint"]!) { Content = new FormUrlEncodedContent(form) };
        // Null sends no Authorization at all; the player's bearer token is not used here.
        request.Headers.Authorization = client;
        return await Answer.Of(await http.SendAsync(request));
    }
}
