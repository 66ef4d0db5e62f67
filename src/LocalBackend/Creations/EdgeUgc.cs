using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

internal sealed class EdgeUgc(Backend backend, WordFilter filter, PlayerTexts texts, CreationQueries queries) : IService
{
    private const int LessRestricted = 1;
    private const int MoreRestricted = 2;

    public string Id => "edgeugc";

    public void Map(Routes routes) => routes.GraphQl(queries.AddTo(new Operations()).Add("PreCheckText", Access.Player, PreCheckText));

    private JObject PreCheckText(GraphQlCall call)
    {
        var text = call.Text("text");
        var isTrusted = texts.IsTrusted(call.Http.Db, call.Http.Player.ProfileId, backend.Clock.Now);

        // Checking a long text may take long, so others can use the database meanwhile.
        var (ofTrusted, ofNew) = call.Http.WithoutDatabase("verdicts", () => (Verdict(text, isTrusted: true), Verdict(text, isTrusted: false)));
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

    private JObject Verdict(string text, bool isTrusted)
    {
        var parts = filter.Find(text, isTrusted);
        return new JObject
        {
            ["filteredParts"] = new JArray(parts.Select(part => new JObject
            {
                ["start"] = part.Start,
                ["end"] = part.Start + part.Length - 1,
                ["match"] = text.Substring(part.Start, part.Length),
            })),
            ["hasFilteredParts"] = parts.Count > 0,
            ["filteredText"] = filter.Clean(text, isTrusted),
        };
    }
}
