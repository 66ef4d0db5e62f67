namespace Zephra.UI;

/// <summary>A tween that another one triggers, with a delay counted from the start or the end of that one.</summary>
public sealed record TweenRelation(string? Id, float Delay, bool SyncEnding)
{
    internal static TweenRelation From(Dictionary<string, object?> data) =>
        new(data.GetString("id"), data.FloatOr("delay", 0f), data.BoolOr("sync-ending", false));
}
