/*
 * Sets the defaults of the friends browser: it opens on the approved friends, in pages of 60, with
 * FriendBrowserItemRenderer for the rows.
 */
namespace Zephra.Social;

public class DefaultFriendsBrowserConfig : FriendsBrowserConfig
{
    public override int PageSize => 60;

    public override int ModelsLeftBeforeNextPage => 15;

    public override RelationshipState DefaultTab => RelationshipState.Approved;

    public override string ProgressionKey => "xp-level";

    public override string Sender => "activity_bar";

    public override Type GetFriendRendererType() => typeof(FriendBrowserItemRenderer);
}
