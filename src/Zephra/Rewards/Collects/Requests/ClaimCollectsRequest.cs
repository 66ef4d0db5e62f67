namespace Zephra.Rewards;

public abstract class ClaimCollectsRequest<T> : CollectsRequest<T>
{
    protected ClaimCollectsRequest(Dictionary<string, object?> body, params string?[] path)
        : base([.. path, "claim"])
    {
        Request.Verb = "PUT";
        Request.SetBody(JsonText.Write(body));
    }
}
