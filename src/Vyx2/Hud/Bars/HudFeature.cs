namespace Vyx2.Hud;

/// <summary>What a button of the main screen or of the world map leads to.</summary>
public enum HudFeature
{
    Settings,
    News,
    WorldMap,
    Profile,
    Friends,
    Messenger,
    HowToEarn,
    GiftCenter,
    DailyGoals,
    RewardCenter,
    Animations,
    Backpack,
    Wardrobe,
    Studio,
    Homes,
    MiniGames,
}
