namespace Zephra.Flow;

/// <summary>What a player did, for the card and the bubble that show it.</summary>
public interface IActivityPayload : IActivityBarPayload
{
    string GetActivityType();

    string? GetProfileId();

    string GetActivityIconStyle();
}
