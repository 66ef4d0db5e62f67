namespace Zephra.Rooms;

public sealed class PetInteractionResponse
{
    public int Interactions { get; set; }

    public int MaxRewardedInteractions { get; set; }

    /// <summary>Seconds until the interactions are counted from 0 again.</summary>
    public long SecondsToReset { get; set; }
}
