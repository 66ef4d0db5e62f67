/*
 * Claims the rewards of the given types with one PUT to collects/claim and reads the answer as an
 * array.
 */
namespace Zephra.Rewards;

public sealed class ClaimCollectsByTypesRequest(string[] collectTypes)
    : ClaimCollectsRequest<ProgressionCollectsData[]>(new() { ["collectTypes"] = collectTypes }, "collects")
{
    protected override ProgressionCollectsData[]? Read(string text) => JsonHelper.ParseJsonArray<ProgressionCollectsData>(text);
}
