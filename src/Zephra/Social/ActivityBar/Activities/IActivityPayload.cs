namespace Zephra.Social;

/// <summary>An activity of another player that the bar shows.</summary>
public interface IActivityPayload : IActivityBarPayload
{
    /// <summary>The activity's type: one of <see cref="ActivityType"/>, or one that the game defines.</summary>
    string GetActivityType();

    string? GetProfileId();

    /// <summary>The style id of the activity's icon. If null, the bar shows no bubble for the activity.</summary>
    string? GetActivityIconStyle();

    /// <summary>Whether the activity is shown without a sound.</summary>
    bool IsSilent { get; }
}
