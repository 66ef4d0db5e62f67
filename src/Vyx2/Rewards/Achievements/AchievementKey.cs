namespace Vyx2.Rewards;

/// <summary>The achievements. Their names are also their ids at the backend.</summary>
public enum AchievementKey
{
    PlayedBeta = 0,
    Superstar_Bronze = 1,
    Superstar_Silver = 2,
    Superstar_Gold = 3,
    Superstar_Diamond = 4,
    Xmas2024_Gingerbread = 5,
    Easter2025_Egg = 6,
    Season_LostEcho = 7,
    Season_LittleNo = 8,
    Season_BigTrunk = 9,
    Season_NightKnitter = 10,
}
