/*
 * Holds the rewards from the answer's JSON. A JSON null is skipped, so Rewards then keeps its
 * empty list instead of turning null.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class TimeLimitedRewardsData
{
    public List<Reward> Rewards { get; set; } = [];

    internal static TimeLimitedRewardsData? Read(HttpResponseData response) => JsonConvert.DeserializeObject<TimeLimitedRewardsData>(
        ((HttpResponseDataText)response).Text ?? "", new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });
}
