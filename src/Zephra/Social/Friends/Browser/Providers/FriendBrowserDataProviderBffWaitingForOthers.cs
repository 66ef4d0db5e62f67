namespace Zephra.Social;

/// <summary>Lists the labels, such as "best friend", that the player has requested and that his friends have not answered yet.</summary>
public sealed class FriendBrowserDataProviderBffWaitingForOthers() : LabelRequestsDataProvider(SpecialRelationRequest.RequestOut);
