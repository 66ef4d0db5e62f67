namespace Plays;

public sealed partial class Player
{
    /// <summary>From the first screen of a report to the end of its feedback, without reporting.</summary>
    public Player ChoosesToBlock(Player other) =>
        Clicks($"I just do not like what {other.Name} does").Clicks("block").Clicks("Confirm")
            .Sees($"{other.Name} is blocked").Clicks("Done").DoesNotSee("is blocked and");
}
