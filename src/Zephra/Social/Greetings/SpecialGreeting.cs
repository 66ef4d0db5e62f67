namespace Zephra.Social;

public sealed class SpecialGreeting(string? myXpRewardFormula, string? theirXpRewardFormula) : ObservableObject, ISpecialGreeting
{
    public string Id { get; set; } = "";

    public int Cost { get; set; }

    public int IntervalVIP { get; set; }

    public string? SenderXpRewardFormula { get; } = myXpRewardFormula;

    public string? ReceiverXpRewardFormula { get; } = theirXpRewardFormula;

    public int SenderXpReward { get; set => SetField(ref field, value); }

    public int ReceiverXpReward { get; set => SetField(ref field, value); }

    public int ReceiverMinLevel { get; set => SetField(ref field, value); }

    /// <summary>The points for both players, in place of the formulas, if the sender has reached <see cref="GreetingMaxXpLevelThreshold"/>.</summary>
    public int GreetingMaxXp { get; set => SetField(ref field, value); }

    /// <summary>The sender's level from which <see cref="GreetingMaxXp"/> applies; 0 means never.</summary>
    public int GreetingMaxXpLevelThreshold { get; set => SetField(ref field, value); }

    public Dictionary<string, int> SenderCurrencyReward { get; set => SetField(ref field, value); } = [];

    public Dictionary<string, int> ReceiverCurrencyReward { get; set => SetField(ref field, value); } = [];

    public Dictionary<string, DateTime> CooldownCache { get; } = [];

    public void ForceCachePropertyChanged() => OnPropertyChanged(nameof(CooldownCache));
}
