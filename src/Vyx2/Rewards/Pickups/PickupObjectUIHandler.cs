using Vyx2.Account;
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Makes one of its pickups clickable for a moment, again and again, until the player has used up the reward of the day.</summary>
public sealed class PickupObjectUIHandler : Component
{
    private Reward? reward;
    private int claimsUnderWay;

    public string PickupId { get; set; } = "";

    /// <summary>The shortest pause before a pickup appears, in seconds like the next two times.</summary>
    public int MinTimeToSpawn { get; set; } = 3;

    public int MaxTimeToSpawn { get; set; } = 5;

    public int TimeToDespawn { get; set; } = 2;

    public PickupRecurrence PickupRecurrenceType { get; set; }

    /// <summary>The type of the reward. Only needed for a seasonal one.</summary>
    public string PickupTypeName { get; set; } = "";

    public List<PickupObjectUI> PickupObjects { get; set; } = [];

    protected override void OnCreated() => InitializePickupAsync(Lifetime).Detach($"The pickups of {PickupId} do not show");

    private async Task InitializePickupAsync(CancellationToken token)
    {
        PickupObjects.ForEach(pickup => pickup.SceneObject.SetActive(false));
        reward = await PickupManager.Instance.FindReward(PickupId, PickupRecurrenceType, PickupTypeName, token);
        while (PickupObjects.Count > 0 && reward is not null)
        {
            await App.Loop.Until(() => reward.PickupsLeft() > 0, token);
            await App.Loop.Seconds(SharedRandom.Range(MinTimeToSpawn, MaxTimeToSpawn + 1), token);
            var pickup = PickupObjects[SharedRandom.Range(0, PickupObjects.Count)];
            pickup.SceneObject.SetActive(true);
            pickup.SetInteractive(true);
            pickup.OnButtonClickedAction += OnButtonClicked;
            await App.Loop.Seconds(TimeToDespawn, token);
            Retire(pickup);

            // A failed claim is not counted, and the rewards are then loaded again by the next line.
            await App.Loop.Until(() => claimsUnderWay == 0, token);
            await PickupManager.Instance.FindReward(PickupId, PickupRecurrenceType, PickupTypeName, token);
        }
    }

    private void Retire(PickupObjectUI pickup)
    {
        pickup.OnButtonClickedAction -= OnButtonClicked;
        pickup.SetInteractive(false);
    }

    private void OnButtonClicked(PickupObjectUI pickup)
    {
        Retire(pickup);
        Claim(reward!, pickup).Detach(nameof(PickupObjectUIHandler));
    }

    private async Task Claim(Reward counted, PickupObjectUI pickup)
    {
        var isClaimed = false;
        counted.Progress++;
        claimsUnderWay++;
        try
        {
            isClaimed = await PickupManager.Instance.ClaimTimeLimitedRewards(Current.Profile!.Id, PickupId, counted, DataModels.Get<UserSession>().CancellationToken);
        }
        finally
        {
            claimsUnderWay--;
            if (!isClaimed)
                counted.Progress--;
        }

        if (isClaimed && pickup.IsAlive())
            counted.FlyFrom(SpecialEffectMovement.FromRoom(pickup.Transform.Position));
    }
}
