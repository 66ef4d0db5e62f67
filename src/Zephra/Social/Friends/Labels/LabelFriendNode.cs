namespace Zephra.Social;

/// <summary>An unanswered label request, with the other player's profile.</summary>
public sealed record LabelFriendNode(string? Id, string? Label, string? State, DateTime Created, string? ProfileId, ProfileGraphData? Profile)
{
    public Profile? GetProfile() => Profile is null ? null : ProfileManager.Instance.ConvertAndAddProfile(Profile);
}
