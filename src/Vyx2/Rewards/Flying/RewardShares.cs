namespace Vyx2.Rewards;

/// <summary>Splits a reward into the numbers that its flying objects show. Their sum may differ from the reward.</summary>
public static class RewardShares
{
    public static List<int> Split(long amount, int cap, IReadOnlyList<int> splitCounters, Random random)
    {
        var shares = new List<int>();
        while (amount > 0 && shares.Count < cap && splitCounters.Count > 0)
        {
            var fitting = splitCounters.TakeWhile(counter => counter <= amount).Count();
            var isLastOfMuch = shares.Count == cap - 1 && amount >= splitCounters[^1];
            shares.Add(isLastOfMuch ? splitCounters[^1] : splitCounters[random.Next(fitting)]);
            amount -= shares[^1];
        }

        return shares;
    }
}
