/*
 * Sends requests of several kinds to a backend of the test's own and checks answers, renewed
 * tokens and failures. Each test gets a new signed-in player, whose session supplies the token.
 * The small request classes at the end give the protected base classes an address or query and
 * return the answer mostly as text, so that the road itself is tested and not the reading of one
 * service.
 */
using Engine;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;

namespace EndToEnd.Net;

public sealed class BackendRoadTests : IDisposable
{
    private readonly SignedInPlayer player = new("Annabel");

    public void Dispose() => player.Dispose();

    [Fact]
    public void Calls_go_out_in_the_players_name_also_after_his_token_has_run_out()
    {
        Assert.NotEmpty(Send(new GetLevelsRequest())!);
        var firstToken = player.Session.Token!.AccessToken;

        // Only the backend treats the token as run out here; the client's clock has not moved, so
        // it has to recover from the refusal.
        player.Backend.Control.ExpireTokens(player.ProfileId);
        Assert.NotEmpty(Send(new GetLevelsRequest())!);
        Assert.NotEqual(firstToken, player.Session.Token.AccessToken);
        var secondToken = player.Session.Token.AccessToken;

        // The client's clock runs with its frames.
        player.Backend.Control.ExpireTokens(player.ProfileId);
        // Moves the client's clock on by the token's whole lifetime in one frame, so that this
        // time the client can also tell by itself that the token has run out.
        App.Loop.Step(player.Session.Token.ExpiresIn);
        // Adds one failure of the service to the expired token; the call below must get over both.
        player.Backend.Control.FailOnce("/experience");
        var experience = Send(new GetProfilesExperienceRequest([player.ProfileId]))!.Single();

        Assert.Equal(player.ProfileId, experience.Experience!.ProfileId);
        Assert.NotEqual(secondToken, player.Session.Token!.AccessToken);
        Assert.Equal("GB|Annabel", player.Session.Login!.LoginName);
        Assert.Empty(player.Backend.Control.UnexpectedFailures);
    }

    [Fact]
    public void Queries_and_persisted_queries_find_their_answers()
    {
        Assert.Contains("legalState", Send(new PrivacyState())!);

        Assert.Contains(player.ProfileId, Send(new Search("Annabel"))!);
        Assert.Empty(player.Log.Errors);
    }

    [Fact]
    public void Start_up_learns_its_settings_games_and_state()
    {
        var settings = player.Backend.Settings;
        // The client takes over the key and vector of the backend's settings before the loader
        // runs, so both sides work with the same pair.
        Encryption.SetEncryptionKeys(settings.ConfigurationKey, settings.ConfigurationVector);

        // The pattern matches a long only; the same number held as an int or as text would fail.
        Assert.Contains(Finish(new ZephraConfigLoader().Load()), setting => setting.Key == "char_count_considered_password_match" && setting.Value is 4L);
        Assert.True(Send(new GetAllGamesMetadataRequest()));
        // The request above returns just a flag and leaves the games in the data model, so it has
        // to be sent before this lookup.
        Assert.Equal(GameAbbreviation.VYX2, DataModels.Get<GamesMetadata>().Get(settings.GameId)!.Abbreviation);
        Assert.Contains("false", ((HttpResponseDataText)Send(new GetGameMaintenanceStatusRequest())!).Text);
        // TrySend hands back the response with its status, where Send would throw.
        Assert.Equal(404, Finish(new GetGameConfigurationRequest("toaster").TrySend(default))!.StatusCode);
    }

    [Fact]
    public void A_list_comes_page_by_page_and_a_refusal_as_its_typed_failure()
    {
        var shops = JsonExtensions.AsList<Dictionary<string, object?>>(JsonText.Read(Send(new Shop($"/v1/games/{player.Backend.Settings.GameId}/shops"))!.Value))!;
        var shop = shops[0].GetString("Id");

        var first = Send(new Shop($"/v1/shops/{shop}/listings", page: 1))!;
        // With two listings to a page, page 1000 lies far past the end and must report that
        // nothing follows.
        var last = Send(new Shop($"/v1/shops/{shop}/listings", page: 1000))!;

        Assert.Equal((true, false), (first.HasNextPage, last.HasNextPage));
        Assert.Throws<ServiceNotFoundException>(() => Send(new Shop("/v1/shops/none/listings")));
    }

    /// <summary>
    /// Lets the exception of a failed request through with its own type, which Assert.Throws needs
    /// because it compares the type exactly.
    /// </summary>
    private static T? Send<T>(ServiceBaseRequest<T> request) => Finish(request.Send(CancellationToken.None));

    private sealed class PrivacyState : ServiceFederationRequest<string>
    {
        /// <summary>
        /// Names a query that the backend keeps, instead of carrying the query's text as Search
        /// does.
        /// </summary>
        public PrivacyState()
            : base(needsAuthorization: true) => FederationData = new FederationDataObject { GraphQLAssetAddress = "GetPrivacyState" };

        protected override string GetSuccessValue(HttpResponseData response) => GetJsonFromBinary(response);
    }

    private sealed class Search : ServiceEdgeRequest<string>
    {
        public Search(string name)
            : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
            {
                Query = "query GetProfileSearch($region: String!, $startsWith: String!, $pageSize: Int, $currentPage: Int) { findProfiles { totalCount nodes { id } } }",
                Variables = new { region = "GB", startsWith = name, pageSize = 20, currentPage = 1 },
            };

        protected override string GetSuccessValue(HttpResponseData response) => JsonText.Write(GetResultDataDictionary(response));
    }

    private sealed class Shop : ServiceListingRequest<string>
    {
        public Shop(string path, int? page = null)
            : base(DataModels.Get<DiscoveryDataModel>().GetShopInventory(), needsAuthorization: true)
        {
            // The address is put together here because each instance asks for another path below
            // the same base address.
            Request.Url = BaseUrl + path;
            Request.AddParameter("page", page?.ToString());
            Request.AddParameter("pageSize", "2");
        }

        protected override string? OnGetSuccessValue(HttpResponseData response) => ((HttpResponseDataText)response).Text;
    }
}
