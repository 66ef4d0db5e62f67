namespace Zephra.Social;

/// <summary>Something that a friend did.</summary>
public interface IActivityPayload : IActivityBarPayload
{
    /// <summary>One of <see cref="ActivityType"/>, or a game's own.</summary>
    string GetActivityType();

    string? GetProfileId();

    /// <summary>The id of a style; null for the usual bubble.</summary>
    string? GetActivityIconStyle();

    /// <summary>It only shows, without a sound.</summary>
    bool IsSilent { get; }
}
