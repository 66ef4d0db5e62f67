namespace Vyx2.Shops;

/// <summary>The screens that sell memberships and diamonds.</summary>
public static class PaymentScreens
{
    private static readonly (string Id, string Headline)[] All =
    [
        (Id: "2604059b-1fff-492d-a9ac-8b2db48667c6", "VYX2_VIPPACKAGES"),
        (Id: "fba166b7-cc5b-410c-8b22-d1658c1d50a8", "VYX2_TOPUPPACKAGES"),
        (Id: "c26aa71f-402d-43d5-9694-ae8f5f4767f3", "VYX2_TOPUPPACKAGES"),
    ];

    /// <summary>Returns the localization key of the open screen's headline. If several screens are open, the last one in the list counts.</summary>
    public static string? GetHeadlineOfOpenScreen() => All.LastOrDefault(screen => Managers.UIManager.IsInMap(screen.Id)).Headline;
}
