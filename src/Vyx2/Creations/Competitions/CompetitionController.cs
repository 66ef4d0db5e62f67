/*
 * Stands between the screens and the competitions service, and completes the competitions that the
 * service returns. A competition within its time span keeps the status it came with, which saves a
 * request; for the others, past or future, the status is fetched and written into the object. Most
 * other calls go straight to the service.
 */
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Works out from the clock which competitions are open, and asks the backend only for the status of the others.</summary>
public sealed class CompetitionController(ICompetitionsService service, ITimeService time) : ICompetitionController
{
    public async Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token) =>
        await WithStatus(await service.GetCompetition(competitionId, token), token);

    public async Task<ICompetition[]> GetCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token)
    {
        var competitions = await service.GetAllCompetitions(page, pageSize, includeFuture, token);
        var closed = competitions.Where(competition => !IsOpen(competition)).ToList();
        if (closed.Count == 0)
            return competitions;

        // Statuses are matched by position, so the service must return them in the order of the
        // list. If the second and third of three competitions are closed, the first status belongs
        // to the second competition.
        foreach (var (competition, status) in closed.Zip(await service.GetCompetitionStatuses(closed, token)))
            competition.Status = status;
        return competitions;
    }

    /// <summary>
    /// A null answer means that the entry was refused. Exceptions from the service pass through to
    /// the caller.
    /// </summary>
    public async Task<bool> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token) =>
        await service.SubmitEntry(competitionId, ugcId, ugcType, token) is not null;

    public Task<bool> DeleteEntry(string entryId, CancellationToken token) => service.DeleteEntry(entryId, token);

    /// <summary>
    /// A null or empty id means that the creation takes part in nothing, so no second request is
    /// made.
    /// </summary>
    public async Task<ICompetition?> GetCompetitionForEntry(string ugcId, CancellationToken token) =>
        await service.GetCompetitionForUgc(ugcId, token) is { Length: > 0 } id ? await GetCompetition(id, token) : null;

    public Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string competitionType, CancellationToken token) =>
        service.GetCompetitionEntryForProfile(competitionId, competitionType, token);

    public Task<ICompetitionPlacement[]> GetCompetitionPlacements(string competitionId, string type, CancellationToken token) =>
        service.GetCompetitionPlacements(competitionId, type, token);

    public Task<Texture> GetCompetitionImage(string imageUrl, CancellationToken token) => service.GetCompetitionsImage(imageUrl, token);

    public Task<ICompetitionReward[]> GetCompetitionRewards(string competitionId, CancellationToken token) => service.GetCompetitionRewards(competitionId, token);

    private bool IsOpen(ICompetition competition)
    {
        // The server's time is used, so a wrong clock on the device does not matter. Both ends
        // count: a competition from 10:00 to 12:00 is still open at 12:00 sharp.
        var now = time.GetServerTime();
        return now >= competition.StartTime && now <= competition.EndTime;
    }

    private async Task<ICompetition?> WithStatus(ICompetition? competition, CancellationToken token)
    {
        // An empty answer counts as Open.
        if (competition is not null && !IsOpen(competition))
            competition.Status = await service.GetCompetitionStatuses([competition], token) is [var status, ..] ? status : CompetitionStatus.Open;
        return competition;
    }
}
