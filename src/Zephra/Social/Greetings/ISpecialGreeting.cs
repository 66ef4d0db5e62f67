using System.ComponentModel;

namespace Zephra.Social;

/// <summary>A type of greeting, with its price, its rewards for both players and the time until it can be sent again.</summary>
public interface ISpecialGreeting : INotifyPropertyChanged
{
    /// <summary>The greeting's type, as the service names it.</summary>
    string Id { get; set; }

    /// <summary>The price in diamonds; below 1 the greeting is free.</summary>
    int Cost { get; set; }

    int SenderXpReward { get; set; }

    int ReceiverXpReward { get; set; }

    Dictionary<string, int> SenderCurrencyReward { get; set; }

    Dictionary<string, int> ReceiverCurrencyReward { get; set; }

    /// <summary>Seconds that a VIP member must wait between two greetings of this type.</summary>
    int IntervalVIP { get; set; }

    int ReceiverMinLevel { get; set; }

    /// <summary>
    /// The local time from which the greeting can be sent again, by the receiver's profile id. For a free greeting the key is the sender's own id.
    /// </summary>
    Dictionary<string, DateTime> CooldownCache { get; }

    /// <summary>Must be called after every change of <see cref="CooldownCache"/>, so that screens are updated.</summary>
    void ForceCachePropertyChanged();
}
