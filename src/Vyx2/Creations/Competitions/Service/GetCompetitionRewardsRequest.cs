/*
 * Fetches the rewards of one competition, with an empty array rather than null as its empty value.
 */
namespace Vyx2.Creations;

public sealed class GetCompetitionRewardsRequest(string competitionId) : CompetitionRequest<CompetitionRewardData[]>("GET", "competitions", competitionId, "rewards")
{
    protected override CompetitionRewardData[] GetEmptyValue() => [];
}
