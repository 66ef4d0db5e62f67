using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Gives screens access to competitions. Each call asks the backend again and returns new objects.</summary>
public interface ICompetitionController
{
    Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token);

    /// <inheritdoc cref="ICompetitionsService.GetAllCompetitions"/>
    Task<ICompetition[]> GetCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token);

    /// <summary>Returns false if the entry was refused.</summary>
    /// <exception cref="CompetitionEntrySubmittedTooLateException">The competition is over.</exception>
    /// <exception cref="HiddenCreationException">Others do not see the creation.</exception>
    Task<bool> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token);

    Task<bool> DeleteEntry(string entryId, CancellationToken token);

    /// <summary>Finds the competition in which a creation takes part.</summary>
    Task<ICompetition?> GetCompetitionForEntry(string ugcId, CancellationToken token);

    /// <inheritdoc cref="ICompetitionsService.GetCompetitionEntryForProfile"/>
    Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string competitionType, CancellationToken token);

    Task<ICompetitionPlacement[]> GetCompetitionPlacements(string competitionId, string type, CancellationToken token);

    Task<Texture> GetCompetitionImage(string imageUrl, CancellationToken token);

    Task<ICompetitionReward[]> GetCompetitionRewards(string competitionId, CancellationToken token);
}
