using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Frees a graphics card of pictures that were not drawn for a while. Where the processor stands in for the card, they take
/// the memory of the program.
/// </summary>
public sealed class CardMemory(GRContext context)
{
    private const double Period = 5;
    private const long LongestRest = 10_000;

    private double due = Period;

    /// <summary>Called after each frame.</summary>
    public void Update()
    {
        if (App.Clock.RealTime < due)
            return;

        due = App.Clock.RealTime + Period;
        context.PurgeUnusedResources(LongestRest);
    }
}
