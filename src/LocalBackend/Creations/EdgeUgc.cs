/*
 * Serves a GraphQL endpoint that joins the creation queries with PreCheckText. That operation
 * filters a text twice, once as if by a trusted author and once as if by a new one, returns both
 * verdicts, and says which of them applies to the caller.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

internal sealed class EdgeUgc(Backend backend, WordFilter filter, PlayerTexts texts, CreationQueries queries) : IService
{
    private const int LessRestricted = 1;
    private const int MoreRestricted = 2;

    public string Id => "edgeugc";

    public void Map(Routes routes) => routes.GraphQl(queries.AddTo(new Operations(backend.Settings)).Add("PreCheckText", Access.Player, PreCheckText));

    private JObject PreCheckText(GraphQlCall call)
    {
        var text = call.Text("text");
        var (db, author) = (call.Http.Db, call.Http.Player.ProfileId);
        // Both values are read here because the checks below run without the database.
        var (isTrusted, language) = (texts.IsTrusted(db, author, backend.Clock.Now), Cultures.LanguageOf(Profiles.Get(db, author).Culture));

        // Checking a long text may take long, so others can use the database meanwhile.
        var (ofTrusted, ofNew) = call.Http.WithoutDatabase("verdicts", () => (Verdict(filter.Check(text, isTrusted: true, language)), Verdict(filter.Check(text, isTrusted: false, language))));
        // A text that is filtered only in the check for new authors gives a trusted author
        // isMessageOk true with policy 1, and anybody else false with policy 2.
        return new JObject
        {
            ["preCheckText"] = new JObject
            {
                ["originalText"] = text,
                ["unrestrictedPolicy"] = ofTrusted,
                ["restrictedPolicy"] = ofNew,
                ["isMessageOk"] = (isTrusted ? ofTrusted : ofNew)["hasFilteredParts"] is JValue { Value: false },
                ["policy"] = isTrusted ? LessRestricted : MoreRestricted,
                ["policyName"] = isTrusted ? "LessRestricted" : "MoreRestricted",
            },
        };
    }

    private static JObject Verdict(CheckedText text) => new()
    {
        ["filteredParts"] = text.FilteringInfo(forAuthor: true)["filteredParts"],
        ["hasFilteredParts"] = text.IsFiltered,
        ["filteredText"] = text.Shown,
        ["highestRiskLevel"] = (int)text.Risk,
    };
}
