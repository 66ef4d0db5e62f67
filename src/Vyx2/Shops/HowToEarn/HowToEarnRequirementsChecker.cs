namespace Vyx2.Shops;

public static class HowToEarnRequirementsChecker
{
    /// <summary>Returns copies of the items whose requirements are met. Copies, because the configuration is shared.</summary>
    public static List<HowToEarnItem> GetListOfItemsThatFulfillsRequirements(IEnumerable<HowToEarnItem> items) =>
        [.. items.Where(ItemFulfillsAllRequirements).Select(item => item with { })];

    public static bool ItemFulfillsAllRequirements(HowToEarnItem item) => item.Requirements.TrueForAll(requirement => requirement.IsFulfilled());
}
