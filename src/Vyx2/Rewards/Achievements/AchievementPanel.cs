using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows a player's badges on his profile.</summary>
public sealed class AchievementPanel : ZephraBehaviour, IDisposable
{
    /// <summary>Places that are shown even while they are empty.</summary>
    private const int UsualPlaces = 4;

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

    /// <summary>One for each badge that somebody can have. From the fifth badge on, the row makes all of them smaller.</summary>
    public List<AchievementSlot> Slots { get; set; } = [];

    public static IEnumerable<AchievementKey> BadgesOf(IReadOnlyCollection<string?> earnedIds) =>
        Order.SelectMany(grades => grades.Where(key => earnedIds.Contains(key.ToString())).Take(1));

    public async Task SetupAsync(string profileId, CancellationToken token)
    {
        var earned = await new GetAchievementsListRequest(profileId).TrySend(token) ?? throw new ServiceException($"The achievements of {profileId} did not come.");
        var badges = BadgesOf(earned.ConvertAll(achievement => achievement.AchievementId)).ToList();
        foreach (var (place, slot) in Slots.Index())
        {
            slot.SceneObject.SetActive(place < Math.Max(UsualPlaces, badges.Count));
            slot.Setup(place < badges.Count ? AchievementModelsProvider.Instance.AchievementModels[badges[place]] : null);
        }
    }

    public void Dispose() => Slots.ForEach(slot => slot.Destroy());
}
