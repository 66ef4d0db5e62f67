namespace Zephra.Net;

/// <summary>Sends several requests one after the other and combines their answers into one result. Stops at the first failure.</summary>
public abstract class ServiceBaseMultiRequest<T, TElement>
{
    public bool Completed { get; private set; }

    public bool Failed { get; private set; }

    /// <summary>The requests to send; derived classes fill this list.</summary>
    protected List<ServiceBaseRequest<TElement>> Requests { get; } = [];

    public async Task<T?> TrySend(CancellationToken ct)
    {
        Completed = false;
        Failed = false;
        foreach (var request in Requests.ToArray())
        {
            var response = await request.TrySend(ct);
            if (request.Completed)
            {
                ProcessResponse(response);
            }
            else if (request.Failed)
            {
                Failed = true;
                Report.Error("ServiceBaseMultiRequest::Send() Failed");
                return GetFailureValue();
            }
        }

        Completed = true;
        return GetSuccessValue();
    }

    protected virtual void ProcessResponse(TElement? response)
    {
    }

    protected virtual T? GetSuccessValue() => default;

    protected virtual T? GetFailureValue() => default;
}
