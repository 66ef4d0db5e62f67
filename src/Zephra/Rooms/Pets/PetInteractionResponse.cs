namespace Zephra.Rooms;

public sealed class PetInteractionResponse
{
    public int Interactions { get; set; }

    public int MaxRewardedInteractions { get; set; }

    /// <summary>When the count begins anew.</summary>
    public long SecondsToReset { get; set; }
}
