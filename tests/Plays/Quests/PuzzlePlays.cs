/*
 * Plays the forest's four secrets and its pie as players would, by clicking, walking and typing,
 * against a backend that runs locally. A Town hands out the players, their steps chain, and
 * progress is read from QuestManager inside the running game. Both pie tests start from
 * GathersForThePie, which leaves all ingredients found but the pie unbaked.
 */
using Engine;
using LocalBackend;
using Vyx2.Quests;
using Vyx2.Rooms;

namespace Plays.Quests;

public sealed class PuzzlePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_forest_has_a_path_of_stones_lanterns_a_word_and_a_ring_for_two_dancers()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        foreach (var player in new[] { anna, benny })
            player.Clicks("World map").Clicks("Forest").StandsIn("basic_forest");

        anna.ClicksProp(310).Sees("0/4").Sees("Something is still hidden").Shows("forest-secrets").Clicks("Next").Sees("Three blue toadstools").Clicks("Close");
        anna.WalksTo(0.5f, -6).WalksTo(1.75f, -7).WalksTo(3.25f, -7.25f).Shows("forest-stones").WalksTo(4.75f, -7).WalksTo(6, -7.25f);
        anna.Finds(() => QuestManager.GetQuest("forest_stones").Completed).Sees("A secret of the forest!").Shows("forest-flower");

        // The lantern must be lit and have no user left before the words are looked for. With one
        // of the two alight they still ask, and the second lantern makes them go.
        anna.ClicksProp(270).Finds(() => RoomViewer.Instance!.GetRoomObjectById(270) is { DefaultInteractionOption: 1, CurrentUsers: 0 }, "the first lantern alight").Finds(AsksForLanterns);
        anna.ClicksProp(290).Finds(() => QuestManager.GetQuest("forest_lanterns").Completed).Finds(() => !AsksForLanterns()).Shows("forest-lanterns");
        anna.Types("A toadstool!", into: "Say something nice").Presses(Engine.Input.Key.Enter).Finds(() => QuestManager.GetQuest("forest_word").Completed);
        anna.ClicksProp(310).Sees("3/4").Shows("forest-secrets-found").Clicks("Close");
        // Benny stands in the same forest, yet Anna's word must not count for him.
        Assert.False(benny.Ask(() => QuestManager.GetQuest("forest_word").Completed));

        foreach (var player in new[] { benny, anna })
            player.Clicks("Animations Button").Clicks("Disco dance");
        anna.Sees("You know all the forest's secrets!").Picture("forest-all");
        benny.Finds(() => QuestManager.GetQuest("forest_dance").Completed);

        static bool AsksForLanterns() => App.Scenes.FindAll<BubbleBasedOnDistanceBehaviour>().Any(words => words is { Name: "Word of the lanterns", IsActiveAndEnabled: true });
    }

    [Fact]
    public void A_guest_alone_in_the_forest_waves_at_the_fire_in_place_of_the_word_and_dances_with_a_resident()
    {
        // Residents are a setting given when a town is built, so this test needs a town of its
        // own.
        using var lively = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        var guest = lively.Newcomer("Anna").SignsUp().StandsIn().Clicks("World map").Clicks("Forest").StandsIn("basic_forest");

        // A wave away from the fire must not count. The two seconds matter, because the next line
        // asks just once and would pass too early if progress were still on its way.
        guest.Clicks("Animations Button").Clicks("Wave").Waits(2);
        Assert.False(guest.Ask(() => QuestManager.GetQuest("forest_word").Completed));
        guest.Clicks("Close shop").WalksTo(1, -2.5f).Sees("Whisper it and wave at the fire!").Shows("forest-fire-guest");
        guest.Clicks("Animations Button").Clicks("Wave").Finds(() => QuestManager.GetQuest("forest_word").Completed).Sees("A secret of the forest!");

        // The animations are still open from the wave. No second player is in this town, so a
        // resident has to be the partner.
        guest.Clicks("Disco dance").Finds(() => QuestManager.GetQuest("forest_dance").Completed).Shows("forest-dance-with-resident");
    }

    [Fact]
    public void A_pie_is_baked_of_what_lies_in_the_forest()
    {
        var anna = GathersForThePie(town.Anybody("Anna"));
        anna.Clicks("Recipe").Sees("3/3").Shows("recipe-card").Clicks("Bake").Finds(() => QuestManager.GetQuest("hedgehog_pie").Awarded).Picture("recipe-baked");
    }

    [Fact]
    public void What_was_gathered_stays_gathered_and_a_pie_baked_just_before_the_end_is_paid_next_time()
    {
        var anna = GathersForThePie(town.Anybody("Anna"));
        anna.Clicks("World map").Clicks("Plaza").StandsIn().Clicks("World map").Clicks("Forest").StandsIn("basic_forest");
        // The forest has been loaded anew; the pause gives anything that would reappear the time
        // to do so before none is expected.
        anna.Waits(1).Finds(() => App.Scenes.FindAll<AppearingChainPuzzleSkeletal>().Count == 0);

        // Has to be set before the bake, whose request it hits. The quest then stays fully
        // progressed but unpaid, and after the restart entering the forest gets it awarded without
        // a second bake.
        town.Backend.FailOnce("hedgehog_pie/state");
        anna.ExpectsErrors("503").Clicks("Recipe").Clicks("Bake").Finds(() => QuestManager.GetQuest("hedgehog_pie").IsFullyProgressed).Restarts();
        anna.Clicks("World map").Clicks("Forest").StandsIn("basic_forest").Finds(() => QuestManager.GetQuest("hedgehog_pie").Awarded);
    }

    /// <summary>
    /// Takes the recipe first, then passes nine spots, and returns once all three ingredient quests
    /// are full.
    /// </summary>
    private static Player GathersForThePie(Player player)
    {
        player.Clicks("World map").Clicks("Forest").StandsIn("basic_forest").ClicksProp(300).Sees("A recipe!").Waits(1).Shows("recipe-taken");
        foreach (var (x, z) in new[] { (-5f, 3.5f), (-0.5f, 6.5f), (-7.5f, -1f), (-8f, 3f), (4f, -1f), (0.5f, -2f), (5f, 5.25f), (-2f, 8f), (4.75f, -3.5f) })
            player.WalksTo(x, z);

        // The recipe counts them only when it opens.
        foreach (var ingredient in (string[])["hedgehog_pie_apples", "hedgehog_pie_berries", "hedgehog_pie_nuts"])
            player.Finds(() => QuestManager.GetQuest(ingredient).IsFullyProgressed, $"all of {ingredient}");
        return player;
    }
}
