/*
 * Carries out each operation on competitions by building a new request object, sending it and
 * handing on or wrapping the answer. No state is kept between calls. Methods that use Send let a
 * failure reach the caller as an exception, apart from the one case that GetCompetitionPlacements
 * catches; those that use TrySend report it through their result. SubmitEntry also inspects the
 * request after sending, to turn two known reasons for a refusal into exceptions of their own.
 */
using Engine.Drawing;
using Newtonsoft.Json;
using Zephra.Net;

namespace Vyx2.Creations;

public sealed class CompetitionsService : ICompetitionsService
{
    /// <summary>
    /// SubmitEntry parses the error message only for this response code; with another code the
    /// entry is returned as TrySend gave it.
    /// </summary>
    private const int Refused = 400;
    private const string CompetitionOver = "competitionOver";
    private const string HiddenCreation = "hiddenCreation";

    public async Task<ICompetition?> GetCompetition(string competitionId, CancellationToken token) =>
        await new GetCompetitionRequest(competitionId).TrySend(token) is { } data ? new Competition(data) : null;

    public async Task<ICompetition[]?> GetActiveCompetitions(CancellationToken token) =>
        await new GetActiveCompetitionsRequest().TrySend(token) is { } active ? Wrap(active) : null;

    public async Task<ICompetition[]> GetAllCompetitions(int page, int pageSize, bool includeFuture, CancellationToken token) =>
        Wrap(await new GetAllCompetitionsRequest(page, pageSize, includeFuture).Send(token));

    /// <summary>
    /// The data array is returned as an array of the interface through array covariance, so storing
    /// another implementation in it would throw.
    /// </summary>
    public async Task<ICompetitionEntry[]?> GetCompetitionEntries(string competitionId, string type, CancellationToken token) =>
        await new GetCompetitionEntriesRequest(competitionId, type).TrySend(token);

    public async Task<ICompetitionEntry?> GetCompetitionEntryForProfile(string competitionId, string type, CancellationToken token) =>
        await new GetCompetitionEntryForProfileRequest(competitionId, type).Send(token);

    public Task<Texture> GetCompetitionsImage(string imageName, CancellationToken token) => new GetCompetitionImageRequest(imageName).Send(token);

    /// <summary>A service may know no placements of a competition in which nobody has won.</summary>
    public async Task<ICompetitionPlacement[]> GetCompetitionPlacements(string competitionId, string type, CancellationToken token)
    {
        try
        {
            // The await must stay inside the try: if the task were returned directly, its
            // exception would pass by the catch.
            return await new GetCompetitionPlacementsRequest(competitionId, type).Send(token);
        }
        catch (ServiceNotFoundException)
        {
            return [];
        }
    }

    public async Task<ICompetitionReward[]> GetCompetitionRewards(string competitionId, CancellationToken token) =>
        await new GetCompetitionRewardsRequest(competitionId).Send(token);

    public async Task<CompetitionStatus[]> GetCompetitionStatuses(IReadOnlyList<ICompetition> competitions, CancellationToken token)
    {
        // Statuses are looked up by id because the answer may come in another order: for A, B
        // answered as B, A the result is still A, B. A repeated id keeps its last status, a null
        // id counts as "", and an id absent from the answer makes the lookup throw.
        var statuses = new Dictionary<string, CompetitionStatus>();
        foreach (var data in await new GetCompetitionStatusBatchRequest(competitions).Send(token))
            statuses[data.CompetitionId ?? ""] = data.Status;
        return [.. competitions.Select(competition => statuses[competition.Id ?? ""])];
    }

    public async Task<ICompetitionEntry?> SubmitEntry(string competitionId, string ugcId, string ugcType, CancellationToken token)
    {
        // The request is kept in a variable because its response code and error message are read
        // after it has been sent.
        var request = new SubmitEntryToCompetitionRequest(competitionId, ugcId, ugcType);
        var entry = await request.TrySend(token);
        return (request.GetResponseCode() == Refused ? JsonConvert.DeserializeObject<ErrorMessage>(request.GetResponseErrorMessage())?.ReasonPhase : null) switch
        {
            CompetitionOver => throw new CompetitionEntrySubmittedTooLateException(),
            HiddenCreation => throw new HiddenCreationException(),
            _ => entry,
        };
    }

    public Task<bool> DeleteEntry(string entryId, CancellationToken token) => new DeleteEntryFromCompetitionRequest(entryId).TrySend(token);

    public Task<bool> DeleteEntry(string competitionId, string type, CancellationToken token) => new DeleteEntryFromCompetitionRequest(competitionId, type).TrySend(token);

    /// <summary>
    /// Null means either that TrySend gave no data or that the data names no competition.
    /// </summary>
    public async Task<string?> GetCompetitionForUgc(string entryId, CancellationToken token) => (await new GetEntryCompetitionDataRequest(entryId).TrySend(token))?.CompetitionId;

    private static ICompetition[] Wrap(CompetitionData[] competitions) => [.. competitions.Select(data => new Competition(data))];
}
