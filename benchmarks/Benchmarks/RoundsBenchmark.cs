/*
 * Checks that memory does not keep growing while a player repeats the same tour. Go fills the
 * plaza, then sends him in each round through the rooms, the wardrobe, his home, a page and a
 * game. Memory is noted after the third round, when caches have had time to fill, and again at the
 * end, and the ratio of the two is judged. The longest way into a room is reported along with it.
 */
using Engine;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.MiniGames;

namespace Benchmarks;

/// <summary>What stays in memory when a player goes through all rooms, his wardrobe, his home, an editor and a game, again and again.</summary>
internal sealed class RoundsBenchmark : GameBenchmark
{
    private const int Others = 23;
    /// <summary>
    /// The round after which the first figure is taken. Rounds must not be smaller, since the ratio
    /// needs that figure as its base.
    /// </summary>
    private const int Measure = 3;

    private static readonly string[] Rooms = ["basic_beach", "basic_forest", "basic_vip_club", "star_gulf_isle", "basic_plaza"];

    /// <summary>
    /// The command line can change this, and must do so before Run.
    /// </summary>
    public static int Rounds { get; set; } = 30;

    public static void Run()
    {
        using var town = new Town();
        Task.Run(town.Player.BecomeMember).Wait();
        Surfaces.InMemory("rounds", OptionsIn(town.Data), (_, _) => new RoundsBenchmark().Go(town));
    }

    private void Go(Town town)
    {
        SignIn(town.Backend, town.Player);
        Furnish();
        EnterHome();
        var (_, here) = town.Fill(Others);
        Play(() => here.IsCompleted);
        var (early, longestWay) = (0L, 0.0);
        for (var round = 1; round <= Rounds; round++)
        {
            foreach (var room in Rooms)
            {
                longestWay = Math.Max(longestWay, Enter(room));
                Play(seconds: 1);
            }

            VisitWardrobe();
            EnterHome();
            Play(seconds: 1);
            OpenPage();
            Play(seconds: 1);
            Return();
            // Odd rounds play DressUp and even ones the quiz, so both have been visited before
            // memory is first noted after round 3.
            VisitGame(round % 2 == 0 ? MiniGameType.Quiz : MiniGameType.DressUp);
            if (round == Measure)
                early = WhatStays();
        }

        Report.AtMost(1.5, longestWay, "s", "rounds: the longest way into another room");
        // The first figure is the divisor: 420 MB at the end beside 400 MB after round 3 gives
        // 1.05, which is reached. The cast keeps the division from dropping the fraction.
        Report.AtMost(1.1, (double)WhatStays() / early, "x", $"rounds: memory after {Rounds} rounds, beside {early / 1e6:0} MB after {Measure}");
    }

    /// <summary>How much garbage lies about depends on the moment, and what goes first may have held more.</summary>
    private long WhatStays()
    {
        // Finalizers may let go of objects that a second collection can then free. The seconds of
        // play in between let the game go on with its own clearing up.
        for (var time = 0; time < 2; time++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            PictureMemory.Collect();
            Play(seconds: 4);
        }

        // The working set covers the whole process, so memory outside the managed heap counts as
        // well.
        return Environment.WorkingSet;
    }

    private void VisitWardrobe()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, WardrobeModel.Mode.Shop);
        Play(() => SkeletalAvatarPreview.Instance is { IsInitialized: true, AvatarRenderer.CountToLoad: 0 });
        Play(seconds: 1);
        WardrobeController.CloseFeature();
        // Some frames pass before the room is asked for, so that closing has begun by the time the
        // wait looks.
        Play(seconds: 1);
        Play(() => IsInRoom);
    }

    private void VisitGame(MiniGameType game)
    {
        Join(game, () => App.Scenes.Find<MiniGameController>() is not null);
        Play(seconds: 3);
        Return();
    }
}
