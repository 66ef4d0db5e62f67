namespace Zephra.Rewards;

public abstract class ClaimCollectsRequest<T> : CollectsRequest<T>
{
    protected ClaimCollectsRequest(Dictionary<string, object?> body, params string?[] path)
        : base([.. path, "claim"])
    {
        Request.Verb = "PUT";
        Request.SetBody(JsonText.Write(body));
    }

    /// <summary>What has been claimed does not wait any more.</summary>
    protected override bool IsHarmlessTwice => true;
}
