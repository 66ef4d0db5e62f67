/*
 * Loads the sums for each reason in one request, without a page token.
 */
namespace Zephra.Rewards;

public sealed class GetsAllProgressionCollectsRequest() : CollectsRequest<ProgressionCollectsData[]>("collects")
{
    protected override ProgressionCollectsData[]? Read(string text) => JsonHelper.ParseJsonArray<ProgressionCollectsData>(text);
}
