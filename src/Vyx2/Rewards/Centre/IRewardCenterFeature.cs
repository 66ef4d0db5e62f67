using Vyx2.Startup;

namespace Vyx2.Rewards;

/// <summary>The screen where rewards wait for the player.</summary>
public interface IRewardCenterFeature : IFeature;
