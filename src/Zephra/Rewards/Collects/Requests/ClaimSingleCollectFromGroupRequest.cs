/*
 * Claims one grant of a group with a PUT to collects/{groupId}/children/{childId}/claim and reads
 * the answer as ChildCollectData.
 */
namespace Zephra.Rewards;

public sealed class ClaimSingleCollectFromGroupRequest(string? groupId, string? childId)
    : ClaimCollectsRequest<ChildCollectData>(new() { ["compatibilityMode"] = "Zephra" }, "collects", groupId, "children", childId)
{
    protected override ChildCollectData Read(string text) => FieldJson.Read<ChildCollectData>(text);
}
