namespace Vyx2.Rewards;

/// <summary>Splits a reward among flying objects, so that a larger reward flies as more of them.</summary>
public static class RewardShares
{
    /// <param name="amount">The reward.</param>
    /// <param name="cap">The largest number of objects.</param>
    /// <param name="splitCounters">The amounts that one object can stand for, the smallest first.</param>
    /// <param name="random">Chooses among them.</param>
    public static int Count(long amount, int cap, IReadOnlyList<int> splitCounters, Random random)
    {
        var count = 0;
        for (; amount > 0 && count < cap && splitCounters.Count > 0; count++)
            amount -= splitCounters[random.Next(splitCounters.TakeWhile(counter => counter <= amount).Count())];
        return count;
    }
}
