namespace Zephra.Social;

/// <summary>Lists the labels, such as "best friend", that friends have requested and that the player has not answered yet.</summary>
public sealed class FriendBrowserDataProviderBffWaitingForOwn() : LabelRequestsDataProvider(SpecialRelationRequest.RequestIn);
