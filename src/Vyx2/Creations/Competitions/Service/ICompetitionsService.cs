using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>The competitions of the backend. Each operation is one request; null where the answer has nothing to give.</summary>
public interface ICompetitionsService
{
    Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token);

    Task<ICompetition[]?> GetActiveCompetitions(CancellationToken token);

    /// <summary>One page, the newest first.</summary>
    /// <param name="page">The first is 1.</param>
    /// <param name="pageSize">How many there are on a page.</param>
    /// <param name="includeFuture">Whether those that have not begun are among them.</param>
    /// <param name="token">Ends the request.</param>
    Task<ICompetition[]?> GetAllCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token);

    Task<ICompetitionEntry[]?> GetCompetitionEntries(string competitionId, string type, CancellationToken token);

    /// <summary>The entry of the player who is signed in.</summary>
    Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string type, CancellationToken token);

    Task<Texture?> GetCompetitionsImage(string imageName, CancellationToken token);

    Task<ICompetitionPlacement[]?> GetCompetitionPlacements(string competitionId, string type, CancellationToken token);

    Task<ICompetitionReward[]?> GetCompetitionRewards(string competitionId, CancellationToken token);

    /// <summary>One for each competition, in their order.</summary>
    Task<CompetitionStatus[]?> GetCompetitionStatuses(IReadOnlyList<ICompetition> competitions, CancellationToken token);

    /// <exception cref="CompetitionEntrySubmittedTooLateException">The competition is over.</exception>
    Task<ICompetitionEntry?> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token);

    /// <summary>Withdraws a creation of the player from whichever competition it is in.</summary>
    Task<bool> DeleteEntry(string entryId, CancellationToken token);

    /// <summary>Withdraws the player's entry of a kind from one competition.</summary>
    Task<bool> DeleteEntry(string competitionId, string type, CancellationToken token);

    /// <summary>The id of the competition in which a creation of the player takes part.</summary>
    Task<string?> GetCompetitionForUgc(string entryId, CancellationToken token);
}
