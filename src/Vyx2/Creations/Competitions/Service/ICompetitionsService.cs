using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>The backend's competitions. Each operation sends one request. What may return null does so when the service refuses; what may not throws.</summary>
public interface ICompetitionsService
{
    Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token);

    Task<ICompetition[]?> GetActiveCompetitions(CancellationToken token);

    /// <summary>Returns one page of competitions, the newest first.</summary>
    /// <param name="page">The page's number; the first is 1.</param>
    /// <param name="pageSize">Number of competitions on a page.</param>
    /// <param name="includeFuture">Whether to include competitions that have not begun.</param>
    /// <param name="token">Cancels the request.</param>
    Task<ICompetition[]> GetAllCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token);

    Task<ICompetitionEntry[]?> GetCompetitionEntries(string competitionId, string type, CancellationToken token);

    /// <summary>Finds the signed-in player's entry in a competition. Returns null if he does not take part, and throws if the service refuses.</summary>
    Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string type, CancellationToken token);

    Task<Texture> GetCompetitionsImage(string imageName, CancellationToken token);

    Task<ICompetitionPlacement[]> GetCompetitionPlacements(string competitionId, string type, CancellationToken token);

    Task<ICompetitionReward[]> GetCompetitionRewards(string competitionId, CancellationToken token);

    /// <summary>Returns one status for each competition, in the same order.</summary>
    Task<CompetitionStatus[]> GetCompetitionStatuses(IReadOnlyList<ICompetition> competitions, CancellationToken token);

    /// <exception cref="CompetitionEntrySubmittedTooLateException">The competition is over.</exception>
    /// <exception cref="HiddenCreationException">Others do not see the creation.</exception>
    Task<ICompetitionEntry?> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token);

    /// <summary>Withdraws one of the player's creations from the competition in which it takes part.</summary>
    Task<bool> DeleteEntry(string entryId, CancellationToken token);

    /// <summary>Withdraws the player's entry of one kind from a competition.</summary>
    Task<bool> DeleteEntry(string competitionId, string type, CancellationToken token);

    /// <summary>Returns the id of the competition in which one of the player's creations takes part.</summary>
    Task<string?> GetCompetitionForUgc(string entryId, CancellationToken token);
}
