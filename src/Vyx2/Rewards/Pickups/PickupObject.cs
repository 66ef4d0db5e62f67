using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Places the gifts that the player can still pick up on spots of a room. The spots are chosen at random for each visit, and for what a new day brings.</summary>
public sealed class PickupObject : Component
{
    public string PickupId { get; set; } = "";

    public PickupRecurrence PickupRecurrenceType { get; set; }

    /// <summary>The type of the reward. Only needed for a seasonal one.</summary>
    public string PickupTypeName { get; set; } = "";

    /// <summary>The maximum number of gifts in the room at the same time.</summary>
    public int MaxPickup { get; set; } = 1;

    /// <summary>The emote that an avatar plays when he opens the gift. If empty, the gift chooses one.</summary>
    public string AnimationName { get; set; } = "";

    public PopupData PopupData { get; set; } = new();

    /// <summary>The cultures, such as "en-GB", of the players who find these gifts. An empty list means all players.</summary>
    public List<string> SpecificCountries { get; set; } = [];

    /// <summary>
    /// The spots. Each contains a <see cref="GiftPickupInChatroomBehaviour"/>, or a <see cref="GiftPickupObjectBehaviour"/> if the
    /// gift is opened in a popup.
    /// </summary>
    public List<SceneObject> PlacementPositions { get; set; } = [];

    private bool ItemBelongsToUserCountry => SpecificCountries.Count == 0 || SpecificCountries.Contains(Current.Profile?.Culture ?? "");

    protected override void OnCreated() => InitializePickupAsync().Detach($"The gifts of {PickupId} were not placed");

    private async Task InitializePickupAsync()
    {
        PlacementPositions.ForEach(spot => spot.SetActive(false));
        var reward = await PickupManager.Instance.FindReward(PickupId, PickupRecurrenceType, PickupTypeName, Lifetime);
        if (reward is null || !this.IsAlive() || !ItemBelongsToUserCountry)
            return;

        var day = Today.Date;
        EnableRandomPosition(reward);
        this.Listen<PickupManagerInitializedEvent>(_ =>
        {
            HideFound(reward);
            if (Today.Date > day)
                EnableRandomPosition(reward);
            day = Today.Date;
        });
    }

    /// <summary>Hides as many gifts as the player has found on another machine.</summary>
    private void HideFound(Reward reward)
    {
        foreach (var gift in PlacementPositions.Select(spot => spot.GetInChildren<RoomObjectBehaviour>()).OfType<RoomObjectBehaviour>().Skip(reward.PickupsLeft()).ToList())
            gift.SceneObject.SetActive(false);
    }

    /// <summary>Adds gifts to those that still lie there.</summary>
    private void EnableRandomPosition(Reward reward)
    {
        var candidates = PlacementPositions.FindAll(spot => spot.GetInChildren<RoomObjectBehaviour>() is null);
        for (var placed = PlacementPositions.Count - candidates.Count; placed < Math.Min(reward.PickupsLeft(), MaxPickup) && candidates.Count > 0; placed++)
        {
            var spot = candidates[SharedRandom.Range(0, candidates.Count)];
            spot.SetActive(true);
            candidates.Remove(spot);
            var handler = PickupManager.Instance.GenerateCollectHandler(PickupId, PopupData.TitleLocalKey);
            if (spot.GetInChildren<GiftPickupObjectBehaviour>(includeInactive: true) is { } parcel)
                parcel.SetupGift(new GiftPickupConfig.GiftPickupItem { GiftId = PickupId, PopupData = PopupData }, reward, handler);
            else if (spot.GetInChildren<GiftPickupInChatroomBehaviour>(includeInactive: true) is { } gift)
                gift.SetupGift(reward, handler, AnimationName, PopupData);
            else
                Report.Error($"The gift {reward.Id} cannot be picked up in this room");
        }
    }
}
