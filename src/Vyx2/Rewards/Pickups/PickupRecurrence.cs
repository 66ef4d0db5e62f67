namespace Vyx2.Rewards;

public enum PickupRecurrence
{
    /// <summary>The reward is among the active ones.</summary>
    Daily = 0,

    /// <summary>The reward is found by its type, also before and after its time.</summary>
    Seasonal = 1,
}
