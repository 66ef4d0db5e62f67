using System.Collections.Immutable;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Says which buttons the main screen has. All are wired, but only those of the features listed here are shown.</summary>
public static class HudFeatures
{
    private static readonly ImmutableHashSet<HudFeature> Offered =
    [
        HudFeature.Settings,
        HudFeature.News,
        HudFeature.GiftCenter,
        HudFeature.DailyGoals,
        HudFeature.RewardCenter,
        HudFeature.HowToEarn,
        HudFeature.Friends,
        HudFeature.WorldMap,
        HudFeature.Wardrobe,
        HudFeature.Profile,
        HudFeature.Messenger,
        HudFeature.Animations,
        HudFeature.Backpack,
        HudFeature.Studio,
        HudFeature.MiniGames,
        HudFeature.Homes,
    ];

    public static bool IsOffered(this HudFeature feature) => Offered.Contains(feature);

    public static void LeadTo(this ButtonUI? button, HudFeature feature, Action open)
    {
        button?.Visible = feature.IsOffered();
        button?.Clicked += open;
    }
}
