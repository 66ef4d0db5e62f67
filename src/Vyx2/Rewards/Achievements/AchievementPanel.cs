using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows a player's badges on his profile.</summary>
public sealed class AchievementPanel : ZephraBehaviour, IDisposable
{
    /// <summary>The panel adds more if the player has more badges. Then the row makes all of them smaller.</summary>
    public List<AchievementSlot> Slots { get; set; } = [];

    public static IEnumerable<KeyValuePair<AchievementKey, AchievementModel>> BadgesOf(IReadOnlyCollection<string?> earnedIds) =>
        AchievementModelsProvider.Instance.AchievementModels.Where(badge => earnedIds.Contains(badge.Key.ToString())).DistinctBy(badge => badge.Value.Place ?? badge.Key.ToString());

    public async Task SetupAsync(string profileId, CancellationToken token)
    {
        var earned = await new GetAchievementsListRequest(profileId).TrySend(token) ?? throw new ServiceException($"The achievements of {profileId} did not come.");
        var badges = BadgesOf(earned.ConvertAll(achievement => achievement.AchievementId)).ToList();
        while (Slots.Count < badges.Count)
            Slots.Add(Slots[0].Instantiate(Transform));
        foreach (var (place, slot) in Slots.Index())
            slot.Setup(place < badges.Count ? badges[place].Value : null);
    }

    public void Dispose() => Slots.ForEach(slot => slot.Destroy());
}
