namespace Zephra.Social;

/// <summary>A game's settings for the <see cref="FriendsBrowserUI"/>.</summary>
public abstract class FriendsBrowserConfig
{
    public abstract int PageSize { get; }

    /// <summary>The next page is loaded when fewer rows than this are left below the visible part of the list.</summary>
    public abstract int ModelsLeftBeforeNextPage { get; }

    /// <summary>The tab that opens first, unless there are unanswered friend requests.</summary>
    public abstract RelationshipState DefaultTab { get; }

    public abstract string ProgressionKey { get; }

    /// <summary>The place from which the player has opened the screen, for analytics.</summary>
    public abstract string Sender { get; }

    public abstract Type GetFriendRendererType();
}
