namespace Zephra.Social;

/// <summary>The player's requests for labels.</summary>
public sealed class FriendBrowserDataProviderBffWaitingForOthers() : LabelRequestsDataProvider(SpecialRelationRequest.RequestOut);
