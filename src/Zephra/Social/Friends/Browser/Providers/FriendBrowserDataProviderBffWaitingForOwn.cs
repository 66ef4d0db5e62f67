namespace Zephra.Social;

/// <summary>Requests for labels that wait for the player's answer.</summary>
public sealed class FriendBrowserDataProviderBffWaitingForOwn() : LabelRequestsDataProvider(SpecialRelationRequest.RequestIn);
