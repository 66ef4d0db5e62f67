/*
 * Answers each competition request with a finished task: null for a single thing, an empty array
 * for a list, false for a submission or deletion. It keeps no state and reads neither arguments
 * nor cancellation tokens, so the calls can come in any order and a cancelled token changes
 * nothing.
 */
using Engine.Drawing;
using Vyx2.Creations;

namespace Gallery.Offline;

/// <summary>A town without competitions, whose boards stay white.</summary>
internal sealed class OfflineCompetitions : ICompetitionController
{
    public Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token) => Task.FromResult<ICompetition?>(null);

    public Task<ICompetition[]?> GetCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token) => Task.FromResult<ICompetition[]?>([]);

    /// <summary>
    /// Nothing is stored, so GetCompetitionForEntry still gives null for the same ugcId afterwards.
    /// </summary>
    public Task<bool> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token) => Task.FromResult(false);

    public Task<bool> DeleteEntry(string entryId, CancellationToken token) => Task.FromResult(false);

    public Task<ICompetition?> GetCompetitionForEntry(string ugcId, CancellationToken token) => Task.FromResult<ICompetition?>(null);

    public Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string competitionType, CancellationToken token) => Task.FromResult<ICompetitionEntry?>(null);

    public Task<ICompetitionPlacement[]?> GetCompetitionPlacements(string competitionId, string type, CancellationToken token) => Task.FromResult<ICompetitionPlacement[]?>([]);

    /// <summary>
    /// Gives null for any address without a request to the network.
    /// </summary>
    public Task<Texture?> GetCompetitionImage(string imageUrl, CancellationToken token) => Task.FromResult<Texture?>(null);

    public Task<ICompetitionReward[]?> GetCompetitionRewards(string competitionId, CancellationToken token) => Task.FromResult<ICompetitionReward[]?>([]);
}
