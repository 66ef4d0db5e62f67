namespace Vyx2.Shops;

public static class HowToEarnRequirementsChecker
{
    /// <summary>Gives copies, since the configuration is shared.</summary>
    public static List<HowToEarnItem> GetListOfItemsThatFulfillsRequirements(IEnumerable<HowToEarnItem> items) =>
        [.. items.Where(ItemFulfillsAllRequirements).Select(item => item with { })];

    public static bool ItemFulfillsAllRequirements(HowToEarnItem item) => item.Requirements.TrueForAll(requirement => requirement.IsFulfilled());
}
