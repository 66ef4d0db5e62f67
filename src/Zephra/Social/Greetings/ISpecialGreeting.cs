using System.ComponentModel;

namespace Zephra.Social;

/// <summary>A kind of greeting: what it costs, what both players get, and when it can be sent again.</summary>
public interface ISpecialGreeting : INotifyPropertyChanged
{
    /// <summary>The type by which it is sent.</summary>
    string Id { get; set; }

    /// <summary>In the hard currency; below 1 it is free.</summary>
    int Cost { get; set; }

    int SenderXpReward { get; set; }

    int ReceiverXpReward { get; set; }

    Dictionary<string, int> SenderCurrencyReward { get; set; }

    Dictionary<string, int> ReceiverCurrencyReward { get; set; }

    /// <summary>The seconds that a member waits between two of them.</summary>
    int IntervalVIP { get; set; }

    int ReceiverMinLevel { get; set; }

    /// <summary>The local time from which it can be sent again, by the receiver's id; that of a free one by the sender's own.</summary>
    Dictionary<string, DateTime> CooldownCache { get; }

    /// <summary>To be called after every change of <see cref="CooldownCache"/>.</summary>
    void ForceCachePropertyChanged();
}
