namespace Vyx2.Rewards;

/// <summary>The Christmas gifts that the player has collected since he signed in.</summary>
public static class CollectedGifts
{
    private const string Xmas = "xmas";

    private static readonly StaticState<HashSet<string>> Collected = new(() => []);

    public static void AddGiftId(string giftId)
    {
        if (giftId.Contains(Xmas, StringComparison.Ordinal))
            Collected.Value.Add(giftId);
    }

    public static bool ShouldGiftBeAvailable(string giftId) => !Collected.Value.Contains(giftId);

    public static void Reset() => Collected.Value.Clear();
}
