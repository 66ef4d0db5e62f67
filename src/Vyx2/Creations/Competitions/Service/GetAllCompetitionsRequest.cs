/*
 * Requests one page of the list of competitions, passing the paging and the filter as query
 * parameters.
 */
using System.Globalization;

namespace Vyx2.Creations;

public sealed class GetAllCompetitionsRequest : CompetitionRequest<CompetitionData[]>
{
    public GetAllCompetitionsRequest(int page, int pageSize, bool includeFuture)
        : base("GET", "competitions")
    {
        // The invariant culture keeps the digits and sign independent of the player's language.
        Request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("includeFuture", includeFuture.ToString());
    }
}
