using System.Globalization;
using Zephra.Net;

namespace Vyx2.Creations;

public sealed class GetAllCompetitionsRequest : CompetitionRequest<CompetitionData[]>
{
    private const string Failure = "Failed to retrieve competitions";

    public GetAllCompetitionsRequest(int page, int pageSize, bool includeFuture)
        : base("GET", "competitions")
    {
        Request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("includeFuture", includeFuture.ToString());
    }

    protected override CompetitionData[] GetSuccessValue(HttpResponseData response) => BodyOf(response) is ""
        ? throw new ServiceException("Response contained no Competitions")
        : base.GetSuccessValue(response) ?? throw new ServiceException("Failed to parse competitions data");

    protected override CompetitionData[] GetFailureValue(HttpResponseData httpResponse) => throw new ServiceException(Failure);

    protected override CompetitionData[] GetDefaultValue() => throw new ServiceException(Failure);
}
