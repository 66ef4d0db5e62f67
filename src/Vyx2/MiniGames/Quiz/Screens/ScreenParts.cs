using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>A group of parts of a screen that load separately. The group can be used when all its parts have loaded.</summary>
internal sealed class ScreenParts
{
    private readonly UILoadable[] parts;
    private int loading;

    /// <param name="screen">The screen that contains the parts.</param>
    /// <param name="idPrefix">The common beginning of the parts' ids in the layout. It is followed by a number, beginning with 1.</param>
    /// <param name="count">The number of parts.</param>
    /// <param name="error">The beginning of the message that is logged if a part fails to load.</param>
    /// <param name="whenLoaded">Called once, with all parts.</param>
    public ScreenParts(UILoadable screen, string idPrefix, int count, string error, Action<IReadOnlyList<UILoadable>> whenLoaded)
    {
        parts = [.. Enumerable.Range(1, count).Select(number => screen.GetComponentById<UILoadable>(idPrefix + number)).OfType<UILoadable>()];
        loading = parts.Length;
        foreach (var part in parts)
        {
            part.Failed += _ =>
            {
                HasFailed = true;
                Report.Error(error + part.Id);
            };
            part.Loaded += _ =>
            {
                if (--loading == 0)
                    whenLoaded(parts);
            };
        }
    }

    public bool HasFailed { get; private set; }
}
