using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows a player's badges on his profile.</summary>
public sealed class AchievementPanel : ZephraBehaviour, IDisposable
{
    /// <summary>All badges in the order in which they are shown. Of each line only the first badge that the player has is shown.</summary>
    private static readonly AchievementKey[][] Order =
    [
        [AchievementKey.Season_BigTrunk],
        [AchievementKey.Season_LittleNo],
        [AchievementKey.Season_LostEcho],
        [AchievementKey.Season_NightKnitter],
        [AchievementKey.Easter2025_Egg],
        [AchievementKey.Xmas2024_Gingerbread],
        [AchievementKey.Superstar_Diamond, AchievementKey.Superstar_Gold, AchievementKey.Superstar_Silver, AchievementKey.Superstar_Bronze],
        [AchievementKey.PlayedBeta],
    ];

    public List<AchievementSlot> Slots { get; set; } = [];

    public static IEnumerable<AchievementKey> BadgesOf(IReadOnlyCollection<string?> earnedIds) =>
        Order.SelectMany(grades => grades.Where(key => earnedIds.Contains(key.ToString())).Take(1));

    public async Task SetupAsync(string profileId, CancellationToken token)
    {
        var earned = await new GetAchievementsListRequest(profileId).TrySend(token) ?? throw new ServiceException($"The achievements of {profileId} did not come.");
        Slots.ForEach(slot => slot.Setup(null));
        foreach (var (slot, key) in Slots.Zip(BadgesOf(earned.ConvertAll(achievement => achievement.AchievementId))))
            slot.Setup(AchievementModelsProvider.Instance.AchievementModels[key]);
    }

    public void Dispose() => Slots.ForEach(slot => slot.Destroy());
}
