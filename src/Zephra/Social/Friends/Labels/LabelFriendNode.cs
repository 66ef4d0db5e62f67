namespace Zephra.Social;

/// <summary>An open request for a label, with the other player.</summary>
public sealed record LabelFriendNode(string? Id, string? Label, string? State, DateTime Created, string? ProfileId, ProfileGraphData? Profile)
{
    public Profile? GetProfile() => Profile is null ? null : ProfileManager.Instance.ConvertAndAddProfile(Profile);
}
