namespace Vyx2.Rewards;

public enum PickupRecurrence
{
    /// <summary>The reward is found among the active ones.</summary>
    Daily = 0,

    /// <summary>The reward is found by its type, even while it is not active.</summary>
    Seasonal = 1,
}
