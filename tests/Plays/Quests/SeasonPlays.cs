using LocalBackend;
using Vyx2.Rooms;

namespace Plays.Quests;

public sealed class SeasonPlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void Mufflin_asks_for_help_with_the_thread_and_pays_for_it()
    {
        var anna = town.Registered("Anna").Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "mufflin")).Shows("season-plaza");

        ClicksThing("Inspector Mufflin").Sees("Mufflin").Sees("Aha, you have two feet!").Waits(1).Shows("season-talk").Clicks("So have you!").Clicks("Was it good?");
        anna.ResizesTheWindow(540, 960).Shows("season-talk-phone").ResizesTheWindow(1280, 720);
        anna.Clicks("I believe you").Clicks("Follow the thread!").Sees("click five things that wear wool").Picture("season-task");
        ClicksThing("Inspector Mufflin").Clicks("What's in your coat?").Sees("I only take pompoms").Waits(1).Shows("season-shop").Clicks("Choose").Waits(1).Picture("season-thing");
        anna.Clicks("Close card").Clicks("See you!").DoesNotSee("I only take pompoms");
        foreach (var place in (string[])["Lamp by the inspector", "Lamp by the gate", "Pot by the club", "Lamp by the bakery", "Pot by the flowers"])
            ClicksThing(place).Clicks("On I go!").DoesNotSee("A knot with eight loops!");

        ClicksThing("Inspector Mufflin").Sees("Five knots!").Waits(1).Shows("season-reward").Clicks("Thank you!").Clicks("OK").Sees("And a hat").Waits(1).Shows("season-present");
        anna.Clicks("Thank you!").Sees("Your reward").Picture("season-hat");

        anna.Restarts().Sees("The lamp is wearing a scarf!").Clicks("Who did that?").Clicks("Any clues?").Clicks("Where is he?").Clicks("On my way!").DoesNotSee("PlimDorro");

        Player ClicksThing(string place) => anna.ClicksProp(anna.Ask(() => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Transform.Parent?.Name == place)!.Id));
    }
}
