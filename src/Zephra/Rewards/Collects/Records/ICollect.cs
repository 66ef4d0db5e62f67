using System.ComponentModel;

namespace Zephra.Rewards;

/// <summary>A reward that the backend keeps for the player until he claims it.</summary>
public interface ICollect : INotifyPropertyChanged
{
    /// <summary>The reason for the reward, as the backend names it.</summary>
    string? CollectType { get; }
}
