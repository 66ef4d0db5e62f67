namespace Zephra.Rewards;

/// <param name="collectType">Why the player gets the item.</param>
/// <param name="guid">Which of them it is.</param>
/// <param name="metaData">JSON text, which travels as one string.</param>
public sealed class ClaimItemCollectsRequest(string collectType, string guid, string? metaData)
    : ClaimCollectsRequest<CollectedItemData>(new() { ["itemMetadata"] = metaData }, "itemCollectTypes", collectType, "itemCollects", guid)
{
    protected override CollectedItemData Read(string text) => FieldJson.Read<CollectedItemData>(text);
}
