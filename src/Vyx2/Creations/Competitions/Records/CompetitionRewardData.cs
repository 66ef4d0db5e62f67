/*
 * Carries one place's reward; readers must allow for null Currency.
 */
namespace Vyx2.Creations;

public sealed class CompetitionRewardData : ICompetitionReward
{
    public int Place { get; set; }

    public int Xp { get; set; }

    public Dictionary<string, int>? Currency { get; set; }
}
