/*
 * Tells the stage benchmark which game to play and how to see its progress, by looking up the
 * contest's objects in the loaded scenes on each question.
 */
using Engine;
using Vyx2.MiniGames;

namespace Benchmarks;

/// <summary>The stage of the dress-up contest, and the wardrobe before it.</summary>
internal sealed class DressUpBenchmark : StageBenchmark
{
    protected override MiniGameType Game => MiniGameType.DressUp;

    protected override bool IsThere => Podiums.Any(podium => podium is { IsMyProfile: true, AvatarModel: not null });

    /// <summary>
    /// The count is checked first because All is true for an empty list.
    /// </summary>
    protected override bool AreAllThere => Podiums is { Count: > 0 } podiums && podiums.All(podium => podium.AvatarModel is not null);

    protected override bool ArePlaying => App.Scenes.Find<DressUpController>()?.DressUpUiModel is { ClothesMenuVisible: true };

    /// <summary>
    /// Empty while no contestants are loaded, so both questions answer false.
    /// </summary>
    private static IReadOnlyList<DressUpPodium> Podiums => App.Scenes.Find<DressUpContestants>()?.Podiums ?? [];

    public static void ThroughOpenGl() => new DressUpBenchmark().Run(Surfaces.ThroughOpenGl, "contest through OpenGL");

    public static void InMemory() => new DressUpBenchmark().Run(Surfaces.InMemory, "contest in memory");
}
