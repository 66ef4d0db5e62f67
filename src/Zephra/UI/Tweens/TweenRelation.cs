namespace Zephra.UI;

/// <summary>Another tween that plays with one, and when: after its start or after its end.</summary>
public sealed record TweenRelation(string? Id, float Delay, bool SyncEnding)
{
    internal static TweenRelation From(Dictionary<string, object?> data)
    {
        data.TryGetFloat("delay", out var delay);
        data.TryGetBool("sync-ending", out var syncEnding);
        return new TweenRelation(data.GetString("id"), delay, syncEnding);
    }
}
