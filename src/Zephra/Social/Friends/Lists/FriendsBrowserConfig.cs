namespace Zephra.Social;

/// <summary>How a game wants the <see cref="FriendsBrowserUI"/>.</summary>
public abstract class FriendsBrowserConfig
{
    public abstract int PageSize { get; }

    /// <summary>The next page is asked for when fewer rows than this wait below the view.</summary>
    public abstract int ModelsLeftBeforeNextPage { get; }

    /// <summary>Shown first, unless a request waits.</summary>
    public abstract RelationshipState DefaultTab { get; }

    public abstract string ProgressionKey { get; }

    /// <summary>Tells analytics where the player came from.</summary>
    public abstract string Sender { get; }

    public abstract Type GetFriendRendererType();
}
