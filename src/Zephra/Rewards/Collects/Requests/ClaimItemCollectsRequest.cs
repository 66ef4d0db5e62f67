namespace Zephra.Rewards;

/// <param name="collectType">The reason for the reward.</param>
/// <param name="guid">The id of the reward.</param>
/// <param name="metaData">JSON that is sent as a string.</param>
public sealed class ClaimItemCollectsRequest(string collectType, string guid, string? metaData)
    : ClaimCollectsRequest<CollectedItemData>(new() { ["itemMetadata"] = metaData }, "itemCollectTypes", collectType, "itemCollects", guid)
{
    protected override CollectedItemData Read(string text) => FieldJson.Read<CollectedItemData>(text);
}
