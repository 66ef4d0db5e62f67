using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Several parts of a screen that have layouts of their own, and can be used when all of them have loaded.</summary>
internal sealed class ScreenParts
{
    private readonly UILoadable[] parts;
    private int loading;

    /// <param name="screen">Whose parts they are.</param>
    /// <param name="idPrefix">Their ids in the layout, with a number from 1 on behind it.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="error">What the log says of one that fails.</param>
    /// <param name="whenLoaded">Called once with all of them.</param>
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
